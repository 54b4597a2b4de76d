import { clock } from './clock';

const resets: (() => void)[] = [];

/**
 * What a feature remembers between calls. It starts as `fixtures` gives it, dated by the server's
 * clock, and starts afresh at every reset. Other features may import and change it.
 */
export const state = <T extends object>(fixtures: (now: Date) => T): T => {
  const current = fixtures(clock.now());
  resets.push(() => {
    for (const key of Object.keys(current)) delete current[key as keyof T];
    Object.assign(current, fixtures(clock.now()));
  });
  return current;
};

export const resetState = () => {
  for (const reset of resets) reset();
};
