/** The browser's back button and the Escape key take the place of the phone's back button. */
const handlers: (() => boolean)[] = [];

const goBack = () => {
  [...handlers].reverse().some((handler) => handler());
};

/** Entries of our own to leave, so that going back stays in the page, also when it's done twice quickly. */
const ENTRIES = 5;
const addEntries = () => {
  for (let entry = history.state?.entry ?? 0; entry < ENTRIES; ) {
    history.pushState({ entry: ++entry }, '');
  }
};

const listen = () => {
  addEntries();
  addEventListener('popstate', () => {
    addEntries();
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
