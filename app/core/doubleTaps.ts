interface Shield {
  ignoreTaps: () => void;
  ignoreSecondTap: () => void;
}

let shield: Shield = { ignoreTaps: () => {}, ignoreSecondTap: () => {} };

/** Sets what lies behind the two functions below. */
export const provideTapShield = (given: Shield) => {
  shield = given;
};

/**
 * Ignores taps for a moment after something has moved on the screen, such as the rows of a list: a tap
 * meant for one would press what is now in its place.
 */
export const ignoreTaps = () => shield.ignoreTaps();

/**
 * Ignores another tap at the same place for a moment. Call it when a tap has closed something: the
 * second half of a double tap would press what lies beneath.
 */
export const ignoreSecondTap = () => shield.ignoreSecondTap();
