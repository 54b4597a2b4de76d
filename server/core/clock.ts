let ahead = 0;

/** The server's own time: a test may set it, and from there it goes on ticking. */
export const clock = {
  now: () => new Date(Date.now() + ahead),
  /** Without a time, back to the present. */
  set: (time?: Date) => {
    ahead = time ? time.getTime() - Date.now() : 0;
  },
  skip: (minutes: number) => {
    ahead += minutes * 60_000;
  },
};

export const minutesFrom = (time: Date, minutes: number) =>
  new Date(time.getTime() + minutes * 60_000);
