import { type ComponentProps, memo, useState } from 'react';
import { Text } from 'react-native';
import { CTextInput } from '@/components/inputs/CTextInput';
import { openScreen } from '@/components/openScreen';
import { type Draft, openDraft, useDraft, useField } from '@/state/drafts';
import { ChecklistTextInput } from './ChecklistTextInput';

const MISSING = 'This field is required*';

test.each([
  ['50 characters', <CTextInput key="" />, 50],
  ['150 for an answer', <ChecklistTextInput key="" />, 150],
  ['50 for an answer with an empty limit', <ChecklistTextInput key="" maxLength={null} />, 50],
  ['the limit of the question', <ChecklistTextInput key="" maxLength="20" />, 20],
])('a text box takes %s', async (_, input, limit) => {
  const { find } = await openScreen(() => input);
  expect(find('textInput')).toHaveProperty('maxLength', limit);
});

test.each([
  ['TEXT', ''],
  ['alphanumeric', ''],
  ['Number-Pad', 'numeric'],
])('a question of type %s gets its keyboard', async (inputType, inputMode) => {
  const { find } = await openScreen(() => <ChecklistTextInput inputType={inputType} />);
  expect(find('textInput')?.getAttribute('inputmode') ?? '').toBe(inputMode);
});

test('a missing answer shows until a character is typed', async () => {
  const onPress = jest.fn();
  const { type, text } = await openScreen(() => (
    <ChecklistTextInput isMandatory showError onPress={onPress} />
  ));
  expect(text()).toContain(MISSING);
  await type('textInput', 'a');
  expect(text()).not.toContain(MISSING);
  expect(onPress).toHaveBeenCalledWith('a');
  await type('textInput', '');
  expect(text()).toContain(MISSING);
});

test.each<[string, ComponentProps<typeof ChecklistTextInput>, string]>([
  ['an empty image comment', { isFromImageUploadComment: true, showError: true }, MISSING],
  ['none in a report', { isFromImageUploadComment: true, isFromReport: true, showError: true }, ''],
  ['none before the form is checked', { isMandatory: true }, ''],
  ['a unit', { placeholder: 'Temprature' }, '°C'],
  ['another unit', { placeholder: 'Viscocity reading here' }, 'sec'],
  ['a score', { isAuditType: true, scoring: 5 }, '0.0 / 5.0'],
])('an answer box shows %s', async (_, props, shown) => {
  const { text } = await openScreen(() => <ChecklistTextInput {...props} />);
  expect(text()).toBe(shown);
});

test('a new answer from the form replaces what was typed', async () => {
  const { type, press, find } = await openScreen(() => {
    const [answer, setAnswer] = useState('first');
    return (
      <>
        <ChecklistTextInput inputValue={answer} />
        <Text role="button" onPress={() => setAnswer('second')}>
          change
        </Text>
      </>
    );
  });
  await type('textInput', 'typed');
  expect(find('textInput')).toHaveProperty('value', 'typed');
  await press('change');
  expect(find('textInput')).toHaveProperty('value', 'second');
});

const QUESTIONS = Object.fromEntries(
  Array.from({ length: 200 }, (_, id) => [`q${id}`, { label: `Question ${id}`, inputValue: '' }]),
);

test('a key stroke in a form of 200 questions redraws one question', async () => {
  const drawn = jest.fn();
  const Question = memo(({ draft, id }: { draft: Draft<typeof QUESTIONS>; id: string }) => {
    const [question, setQuestion] = useField(draft, id);
    drawn(id);
    return (
      <ChecklistTextInput
        testID={id}
        inputValue={question.inputValue}
        onPress={(inputValue) => setQuestion({ ...question, inputValue })}
      />
    );
  });
  const { type, find } = await openScreen(() => {
    const draft = useDraft('Opening', QUESTIONS);
    drawn('form');
    return Object.keys(QUESTIONS).map((id) => <Question key={id} draft={draft} id={id} />);
  });
  expect(drawn).toHaveBeenCalledTimes(201);
  drawn.mockClear();
  await type('q120', 'a');
  expect(drawn.mock.calls).toEqual([['q120']]);
  expect(find('q120')).toHaveProperty('value', 'a');
  expect(openDraft('Opening', QUESTIONS).read().q120).toEqual({
    label: 'Question 120',
    inputValue: 'a',
  });
  expect(QUESTIONS.q120.inputValue).toBe('');
});
