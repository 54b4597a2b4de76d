import { getLocales } from 'expo-localization';

/** The phone's language, such as "en" or "fr". */
export const getLanguage = (): string => getLocales()[0]?.languageCode ?? 'en';
