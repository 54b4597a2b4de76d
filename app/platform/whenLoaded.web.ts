const START_MS = 500;

export const whenLoaded = (run: () => void) => {
  setTimeout(async () => {
    const pictures = [...document.images].map((picture) => picture.decode());
    await Promise.allSettled([document.fonts.ready, ...pictures]);
    run();
  }, START_MS);
};
