/** Not needed: phones scroll to the focused input. */
export const keepFocusInSight = () => {};
