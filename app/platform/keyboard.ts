/** Phones scroll to the input that has the focus when the keyboard opens. */
export const keepFocusInSight = () => {};
