let raise = () => {};

/** Sets the function behind `ignoreTaps`. */
export const provideTapShield = (shield: () => void) => {
  raise = shield;
};

/**
 * Ignores taps for a moment, such as after a sheet has closed or a list has jumped: the second tap of
 * a double tap, or a tap meant for the next row, would press what is now in its place.
 */
export const ignoreTaps = () => raise();
