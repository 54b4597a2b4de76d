/** The on-screen keyboard shrinks the page, which may hide the focused input. */
export const keepFocusInSight = () => {
  const show = () => document.activeElement?.scrollIntoView({ block: 'nearest' });
  addEventListener('resize', show);
  return () => removeEventListener('resize', show);
};

/** Not needed: the next screen takes the focus. */
export const closeKeyboard = () => {};
