/**
 * On desktops the app is shown in a frame of a phone's size, the page's body. Its size counts as
 * the window's.
 */
export const getWindow = () => {
  const { clientWidth: width, clientHeight: height } = document.body;
  return { width, height, fontScale: 1, scale: devicePixelRatio };
};
