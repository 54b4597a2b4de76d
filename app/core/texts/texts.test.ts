/*
 * Checks the lookup of texts by language and its fallbacks, then scans the source of the screens
 * for sentences written directly into them.
 */
import { readFileSync } from 'node:fs';
import { globSync } from 'tinyglobby';
import { getLanguage } from '@/platform/locale';
import { getText, type TextKey } from './index';

jest.mock('@/platform/locale', () => ({ getLanguage: jest.fn() }));

// "de" has no table and French has no Submit, so both fall back to English. Keys are
// case-sensitive: Total and total differ.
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

test('screens take their sentences from the table', () => {
  // Matches a capitalised word followed by more text, in quotes or between tags: title="Pick a
  // store" is found, title="Pick" is not.
  const sentence = /(?:=\{?|[?:|] )['"`][A-Z][a-z]+ [\w$(#]|>[A-Z][a-z]+ [^<>]*<\//;
  const found = globSync(['app/**/*.tsx', '!**/*.test.tsx']).flatMap((file) =>
    readFileSync(file, 'utf8')
      .split('\n')
      .filter((line) => sentence.test(line))
      .map((line) => `${file}: ${line.trim()}`),
  );
  expect(found).toEqual([]);
});
