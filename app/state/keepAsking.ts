const LONGEST_PAUSE = 60_000;

/**
 * Asks again and again with longer and longer pauses, because a new request replaces one that a slow
 * server is still answering. Returns a function that stops it.
 */
export const keepAsking = (ask: () => void, firstPause: number) => {
  let timer: ReturnType<typeof setTimeout>;
  const askAfter = (pause: number) => {
    timer = setTimeout(() => {
      ask();
      askAfter(Math.min(2 * pause, LONGEST_PAUSE));
    }, pause);
  };
  askAfter(firstPause);
  return () => clearTimeout(timer);
};
