/** Not needed: phones support `adjustsFontSizeToFit`. */
export const useFittedText = (_text: unknown) => undefined;
