/**
 * In a desktop browser the app stands in a frame of a phone's size: the page's body. What the app
 * measures itself by is that frame, not the browser's window.
 */
export const getWindow = () => {
  const { clientWidth: width, clientHeight: height } = document.body;
  return { width, height, fontScale: 1, scale: devicePixelRatio };
};
