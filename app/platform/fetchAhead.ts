/** Phones carry all pictures and fonts with them. */
export const fetchAhead = (_pictures: number[], _faces: string[]) => {};
