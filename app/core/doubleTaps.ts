let raise = () => {};

/** Sets the function behind `ignoreSecondTap`. */
export const provideTapShield = (shield: () => void) => {
  raise = shield;
};

/**
 * Ignores taps for a moment, such as after a sheet has closed: the second tap of a double tap would
 * press what was beneath.
 */
export const ignoreSecondTap = () => raise();
