import { withDefaults } from './defaults';
import type { Question } from './records';
import { toggleChoice } from './values';

const ask = (identifier: string, fields: Partial<Question>): Question => ({
  id: 1,
  identifier,
  inputValue: '',
  ...fields,
});

test.each([
  ['number-only-input', {}, 0],
  ['number-only-input', { defaultValue: '3' }, 3],
  ['number-only-input', { defaultValue: 3, inputValue: 0 }, 0],
  ['incremental-textbox', { minValue: 2, maxValue: 2.3 }, 2],
  ['incremental-textbox', { minValue: 2, defaultValue: 2.1 }, 2.1],
  ['incremental-textbox', { minValue: 2, inputValue: '2.2' }, '2.2'],
  ['multiple-choices', { values: ['A', 'B'] }, ['A', 'B']],
  ['multiple-choices', { values: ['A', 'B'], inputValue: [] }, []],
  ['multiple-selection-tags', { values: ['A', 'B'] }, ''],
  ['upload-pdf', { sampleFile: ['a.pdf'], inputValue: null }, ['a.pdf']],
  ['upload-pdf', { sampleFile: ['a.pdf'], inputValue: [] }, []],
  ['upload-pdf', { inputValue: 'a.pdf' }, ['a.pdf']],
])('%s with %j starts from %j', (identifier, fields, start) =>
  expect(withDefaults(ask(identifier, fields)).inputValue).toEqual(start),
);

test('only visible details get default values', () => {
  const details = [ask('number-only-input', {})];
  const question = ask('single-value-selection-with-details', {
    inputValue: 'Yes',
    values: ['Yes', 'No'],
    detailsYes: details,
    detailsNo: details,
  });
  const { detailsYes, detailsNo } = withDefaults(question);
  expect([detailsYes?.[0].inputValue, detailsNo?.[0].inputValue]).toEqual([0, '']);
});

test('values can always be deselected, and selected up to the limit', () => {
  const tags = ask('multiple-selection-tags', { values: ['A', 'B', 'C', 'D'] });
  const toggle = (question: Question, value: string) => ({
    ...question,
    ...toggleChoice(value, 2)(question),
  });
  const chosen = ['A', 'B', 'C', 'A'].reduce(toggle, tags);
  expect(chosen.inputValue).toEqual(['D', 'A']);
  expect(toggle(chosen, 'B').inputValue).toEqual(['D', 'A']);
});
