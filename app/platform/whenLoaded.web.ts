export const whenLoaded = (run: () => void) => {
  if (document.readyState === 'complete') run();
  else addEventListener('load', run, { once: true });
};
