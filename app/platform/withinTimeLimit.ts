/** Rejects with this error if the work takes longer. */
export const withinTimeLimit = <T>(work: Promise<T>, limit: number, late: Error): Promise<T> => {
  let timer: ReturnType<typeof setTimeout>;
  const end = new Promise<never>((_, reject) => {
    timer = setTimeout(() => reject(late), limit);
  });
  return Promise.race([work, end]).finally(() => clearTimeout(timer));
};
