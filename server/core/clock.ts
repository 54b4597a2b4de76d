let ahead = 0;

/** The server's clock. Tests can set it; it continues from there. */
export const clock = {
  now: () => new Date(Date.now() + ahead),
  /** Without a time it returns to the real one. */
  set: (time?: Date) => {
    ahead = time ? time.getTime() - Date.now() : 0;
  },
  skip: (minutes: number) => {
    ahead += minutes * 60_000;
  },
};

export const minutesFrom = (time: Date, minutes: number) =>
  new Date(time.getTime() + minutes * 60_000);
