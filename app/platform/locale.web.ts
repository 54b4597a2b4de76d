export const getLanguage = (): string => navigator.language.split('-')[0];
