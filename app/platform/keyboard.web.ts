/** The keyboard makes the page shorter: what was in sight may then lie below its end. */
export const keepFocusInSight = () => {
  const show = () => document.activeElement?.scrollIntoView({ block: 'nearest' });
  addEventListener('resize', show);
  return () => removeEventListener('resize', show);
};
