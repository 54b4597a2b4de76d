let isDown = false;
let last = { x: 0, y: 0, at: 0 };
addEventListener(
  'pointerdown',
  ({ clientX, clientY }) => {
    isDown = true;
    // On desktops the app stands in the middle of the window.
    const { left, top } = document.body.getBoundingClientRect();
    last = { x: clientX - left, y: clientY - top, at: Date.now() };
  },
  true,
);
for (const end of ['pointerup', 'pointercancel'])
  addEventListener(end, () => (isDown = false), true);

export const getLastTouch = () => last;

export const noteKey = () => {
  last = { ...last, at: Date.now() };
};

/** The listener above sees the touches of pop-ups, too, which lie outside the view in the page. */
export const touchNotes = {};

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
