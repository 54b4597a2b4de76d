import { type ComponentProps, memo, useState } from 'react';
import { CTextInput } from '@/components/inputs/CTextInput';
import { openScreen } from '@/components/openScreen';
import { type Draft, openDraft, useDraft, useField } from '@/state/drafts';
import type { Question } from '../../records';
import { CheckIdentifier } from './CheckIdentifier';

const MISSING = 'This field is required*';

const textBox: Question = { id: 1, identifier: 'textbox', inputValue: '' };

interface Props extends Omit<ComponentProps<typeof CheckIdentifier>, 'item'> {
  fields?: Partial<Question>;
}

/** A question that keeps its answer. */
const Asked = ({ fields, ...props }: Props) => {
  const [item, setItem] = useState({ ...textBox, ...fields });
  return (
    <CheckIdentifier
      {...props}
      item={item}
      answer={(change) => setItem((held) => ({ ...held, ...change }))}
    />
  );
};

const withComment = (comment: Partial<Question>): Partial<Question> => ({
  identifier: 'single-value-image-comments',
  values: ['No'],
  inputValue: 'No',
  allowComments: true,
  commentsMandatory: ['No'],
  comment: { ...textBox, ...comment },
});

test.each([
  ['50 characters', <CTextInput key="" />, 50],
  ['150 for an answer', <Asked key="" />, 150],
  ['50 for a comment', <Asked key="" fields={withComment({})} />, 50],
  ['the limit of the comment', <Asked key="" fields={withComment({ maxLength: 20 })} />, 20],
])('a text box takes %s', async (_, input, limit) => {
  const { find } = await openScreen(() => input);
  expect(find('textInput')).toHaveProperty('maxLength', limit);
});

test.each([
  ['TEXT', ''],
  ['alphanumeric', ''],
  ['Number-Pad', 'numeric'],
])('a question of type %s gets its keyboard', async (inputType, inputMode) => {
  const { find } = await openScreen(() => <Asked fields={{ inputType }} />);
  expect(find('textInput')?.getAttribute('inputmode') ?? '').toBe(inputMode);
});

test('a missing answer shows until a character is typed', async () => {
  const { type, text } = await openScreen(() => <Asked fields={{ isMandatory: 'Y' }} showError />);
  expect(text()).toContain(MISSING);
  await type('textInput', 'a');
  expect(text()).not.toContain(MISSING);
  await type('textInput', '');
  expect(text()).toContain(MISSING);
});

test.each<[string, Props, string]>([
  ['a comment that the choice needs', { fields: withComment({}), showError: true }, `No${MISSING}`],
  ['none in a report', { fields: withComment({}), isFromReport: true, showError: true }, 'No'],
  ['none before the form is checked', { fields: { isMandatory: 'Y' } }, ''],
  ['a unit', { fields: { placeholder: 'Temprature' } }, '°C'],
  ['another unit', { fields: { placeholder: 'Viscocity reading here' } }, 'sec'],
  ['a score', { fields: { scoring: '5' }, isAuditType: true }, '0.0 / 5.0'],
])('an answer box shows %s', async (_, props, shown) => {
  const { text } = await openScreen(() => <Asked {...props} />);
  expect(text()).toBe(shown);
});

const QUESTIONS: Record<string, Question> = Object.fromEntries(
  Array.from({ length: 200 }, (_, id) => [`q${id}`, { ...textBox, label: `Question ${id}` }]),
);

test('a key stroke in a form of 200 questions redraws one question', async () => {
  const drawn = jest.fn();
  const Row = memo(({ draft, id }: { draft: Draft<typeof QUESTIONS>; id: string }) => {
    const [item, setItem] = useField(draft, id);
    drawn(id);
    return <CheckIdentifier item={item} answer={(change) => setItem({ ...item, ...change })} />;
  });
  const { type } = await openScreen(() => {
    const draft = useDraft('Opening', QUESTIONS);
    drawn('form');
    return Object.keys(QUESTIONS).map((id) => <Row key={id} draft={draft} id={id} />);
  });
  expect(drawn).toHaveBeenCalledTimes(201);
  drawn.mockClear();
  await type('textInput', 'a');
  expect(drawn.mock.calls).toEqual([['q0']]);
  expect(openDraft('Opening', QUESTIONS).read().q0).toEqual({
    ...QUESTIONS.q0,
    inputValue: 'a',
  });
  expect(QUESTIONS.q0.inputValue).toBe('');
});
