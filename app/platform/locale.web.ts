/** The package for phones would take a twentieth of the time until the login shows. */
export const getLanguage = (): string => navigator.language.split('-')[0];
