/** What the first screen shows is asked for by then. */
const START_MS = 500;

export const whenLoaded = (run: () => void) => {
  const wait = () =>
    setTimeout(async () => {
      const pictures = [...document.images].map((picture) => picture.decode());
      await Promise.allSettled([document.fonts.ready, ...pictures]);
      run();
    }, START_MS);
  if (document.readyState === 'complete') wait();
  else addEventListener('load', wait, { once: true });
};
