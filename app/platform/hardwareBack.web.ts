/** The browser's back button and the Escape key take the place of the phone's back button. */
const handlers: (() => boolean)[] = [];

const goBack = () => {
  [...handlers].reverse().some((handler) => handler());
};

const listen = () => {
  // One entry of our own to leave, so that going back stays in the page.
  history.pushState(null, '');
  addEventListener('popstate', () => {
    history.pushState(null, '');
    goBack();
  });
  addEventListener('keydown', (event) => {
    if (event.key === 'Escape' && !event.defaultPrevented) goBack();
  });
};

let listening = false;

/** The newest handler comes first; it gives true when it has dealt with it. */
export const onHardwareBack = (handler: () => boolean): (() => void) => {
  if (!listening) listen();
  listening = true;
  handlers.push(handler);
  return () => {
    handlers.splice(handlers.indexOf(handler), 1);
  };
};

/** A page can't close itself: leaving it blank is as near as a browser comes. */
export const exitApp = () => location.replace('about:blank');
