import { getLanguage } from '@/platform/locale';
import { getText, type TextKey } from './index';

jest.mock('@/platform/locale', () => ({ getLanguage: jest.fn() }));

test.each<[language: string, key: string, text: string]>([
  ['fr', 'Cancel', 'Annuler'],
  ['fr', 'storeId', 'ID de magasin :'],
  ['fr', 'Submit', 'Submit'],
  ['de', 'Cancel', 'Cancel'],
  ['en', 'Total', 'Total '],
  ['en', 'total', 'Total'],
  ['en', 'moveClose', 'Please move near the store.\nMoving within'],
  ['en', 'notInAnyTable', 'notInAnyTable'],
])('on a phone in "%s" the text of %s is "%s"', (language, key, text) => {
  jest.mocked(getLanguage).mockReturnValue(language);
  expect(getText(key as TextKey)).toBe(text);
});
