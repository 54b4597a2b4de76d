/** Phones shrink a text with `adjustsFontSizeToFit` by themselves. */
export const useFittedText = (_text: unknown) => undefined;
