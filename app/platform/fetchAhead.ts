/** Not needed: phones have all pictures and fonts. */
export const fetchAhead = (_pictures: number[], _faces: string[]) => {};
