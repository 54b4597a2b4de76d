import { getLanguage } from '@/platform/locale';
import { en } from './en';
import { fr } from './fr';

export type TextKey = keyof typeof en;

const tables: Record<string, Partial<Record<TextKey, string>>> = { en, fr };

/** The text of a key in the phone's language, else in English; an unknown key shows as itself. */
export const getText = (key: TextKey): string => tables[getLanguage()]?.[key] ?? en[key] ?? key;
