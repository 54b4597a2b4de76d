import { noteKey } from './touch';

/** Uses the browser's back button and the Escape key. */
const handlers: (() => boolean)[] = [];

const goBack = () => {
  noteKey();
  [...handlers].reverse().some((handler) => handler());
};

/** Extra history entries, so that going back stays in the page, even twice in a row. */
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

/** The latest handler is called first. It returns true if nothing else should happen. */
export const onHardwareBack = (handler: () => boolean): (() => void) => {
  if (!listening) listen();
  listening = true;
  handlers.push(handler);
  return () => {
    handlers.splice(handlers.indexOf(handler), 1);
  };
};

/** Pages can't close themselves, so a blank one is opened. */
export const exitApp = () => location.replace('about:blank');
