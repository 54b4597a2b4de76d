/** By then the first screen has requested its files. */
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
