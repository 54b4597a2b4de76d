let isDown = false;
addEventListener('pointerdown', () => (isDown = true), true);
for (const end of ['pointerup', 'pointercancel'])
  addEventListener(end, () => (isDown = false), true);

/**
 * Runs it at once, or after the press that has begun already: browsers forget a press if something
 * covers the button before its end.
 */
export const whenLetGo = (run: () => void) => {
  if (!isDown) return run();
  const end = new AbortController();
  const go = () => {
    end.abort();
    // The click follows this event.
    setTimeout(run);
  };
  for (const name of ['pointerup', 'pointercancel']) {
    addEventListener(name, go, { capture: true, signal: end.signal });
  }
};
