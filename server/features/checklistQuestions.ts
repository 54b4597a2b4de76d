/*
 * Builds the questions of the checklists, and sample answers to them. Small builders on top of
 * `ask` make single questions without ids; `flat` and `inSections` then number them and wrap them
 * in one of the two shapes of a document. The exported checklists are functions that build new
 * questions on each call. `answered` fills a question in, and `questionsOf` reads the questions
 * back from either shape.
 */
import { readFileSync } from 'node:fs';
import type { ChecklistDetails, Question, Section } from '../../app/features/checklists/records';

type Fields = Partial<Question>;

/**
 * Read once, when the module is loaded, so a missing picture makes the import fail. It is bare
 * base64 without a data URL prefix.
 */
export const PHOTO = readFileSync(new URL('../files/counter.png', import.meta.url), 'base64');

const must: Fields = { isMandatory: 'Y' };
const yesOrNo: Fields = { values: ['Yes', 'No'] };

/** Question types whose answers are files. */
const WITHOUT_VALUE = ['image-capture', 'signature', 'section-header'];

/**
 * The id stays blank until `numbered` sets it. `fields` comes last, so it can replace any default,
 * as the list in `inputValue` of 'upload-pdf' does.
 */
const ask = (identifier: string, label: string, fields: Fields = {}): Question => ({
  id: '',
  identifier,
  label,
  isMandatory: 'N',
  ...(!WITHOUT_VALUE.includes(identifier) && { inputValue: '' }),
  ...fields,
});

/**
 * Mandatory unless `fields` says otherwise, whereas `text` and `photos` are optional unless they
 * get `must`.
 */
export const yesNo = (label: string, fields: Fields = {}) =>
  ask('single-value-selection', label, { ...yesOrNo, ...must, ...fields });

const text = (label: string, fields: Fields = {}) =>
  ask('textbox', label, { placeholder: 'Write here', inputType: 'text', ...fields });

const photos = (label: string, fields: Fields = {}) =>
  ask('image-capture', label, { maxValue: 3, imagesUploaded: [], ...fields });

/**
 * The nested photo and comment keep their blank ids, because `numbered` doesn't descend into these
 * two fields.
 */
const withPhotoAndComment = (label: string, fields: Fields = {}) =>
  ask('single-value-image-comments', label, {
    ...yesOrNo,
    allowImageUpload: 'true',
    imageUploadMandatory: ['No'],
    imageUpload: ask('image-capture', 'Photo', { maxValue: 2, imagesUploaded: [] }),
    allowComments: true,
    commentsMandatory: ['No'],
    comment: text('Comment', { placeholder: 'What is wrong?' }),
    ...fields,
  });

/** One question of each type, and one of a type that the app doesn't know. */
const ofEveryType = (): Question[] => [
  ask('section-header', 'Before the doors open'),
  text('Manager on duty', must),
  ask('textbox-without-label', '', { placeholder: 'Weather outside' }),
  ask('number-only-input', 'People on shift', { ...must, minValue: 1, maxValue: 12 }),
  ask('incremental-textbox', '', {
    placeholder: 'Walk-in chiller (°C)',
    minValue: 0,
    maxValue: 8,
    defaultValue: 3.5,
  }),
  yesNo('Are all lights working?'),
  ask('single-value-selection-with-details', 'Has anything been delivered?', {
    ...yesOrNo,
    ...must,
    detailsYes: [
      text('Supplier', must),
      ask('time-selection', 'Delivered at', { placeholder: 'Select time' }),
      photos('Delivery note', { maxValue: 1 }),
    ],
    detailsNo: [text('Next delivery expected')],
  }),
  ask('star-rating', 'Cleanliness of the dining area', { minValue: 0, maxValue: 5 }),
  ask('multiple-choices', 'Opened counters', { values: ['Dine in', 'Takeaway', 'Delivery'] }),
  ask('multiple-selection-tags', 'Low on stock', {
    placeholder: 'Select items',
    values: ['Cups', 'Lids', 'Napkins', 'Straws', 'Gloves'],
    maxValue: 2,
  }),
  photos('Photo of the counter', must),
  ask('upload-pdf', 'Upload the cleaning roster', { maxValue: 3, sampleFile: [], inputValue: [] }),
  withPhotoAndComment('Are the washrooms clean?'),
  ask('date-selection', 'Next fire drill', { placeholder: 'Select date' }),
  ask('date-selection-without-label', '', { placeholder: 'Date of the last pest control' }),
  ask('time-selection', 'Doors opened at', { placeholder: 'Select time' }),
  ask('label-with-details', 'Cash counter', {
    details: [ask('number-only-input', 'Floats counted', { maxValue: 'NA' }), text('Counted by')],
  }),
  ask('description-box', 'Anything else?', { placeholder: 'Notes for the next shift', value: '' }),
  ask('signature', 'Signature of the manager'),
  ask('barcode', 'Number of the seal'),
];

/**
 * Returns copies with ids that tell the place of a question. Nested lists are numbered by
 * recursion under the id of their parent: the first detail for Yes under the seventh question
 * becomes 'Q7-detailsYes-1'. Inserting a question shifts the ids of those after it.
 */
const numbered = (questions: Question[], prefix: string): Question[] =>
  questions.map((question, index) => {
    const id = `${prefix}${index + 1}`;
    // Fields that a question lacks yield no entry, so the copy doesn't gain empty lists.
    const nested = (['detailsYes', 'detailsNo', 'details'] as const).flatMap((field) =>
      question[field] ? [[field, numbered(question[field], `${id}-${field}-`)]] : [],
    );
    // The numbered lists have to come after the spread, or the originals without ids would replace
    // them.
    return { ...question, id, ...Object.fromEntries(nested) };
  });

export const flat = (questions: Question[]): ChecklistDetails => ({
  ContentType: 'direct-questions',
  items: numbered(questions, 'Q'),
});

/**
 * The section number is part of the prefix, so ids stay unique across the document: the third
 * question of the second section is 'S2Q3'. Sections keep the order in which their names are
 * written.
 */
export const inSections = (sections: Record<string, Question[]>): ChecklistDetails => ({
  ContentType: 'section-based',
  sections: Object.entries(sections).map(([sectionName, items], index) => ({
    sectionName,
    items: numbered(items, `S${index + 1}Q`),
  })),
});

export const everyTypeFlat = () => flat(ofEveryType());

export const everyTypeInSections = () => {
  const all = ofEveryType();
  // The cuts go by position and split the 20 questions into 7, 6 and 7, so a question added to
  // `ofEveryType` can move others to the next section.
  return inSections({
    'Before opening': all.slice(0, 7),
    'Guest area': all.slice(7, 13),
    'Back office': all.slice(13),
  });
};

/**
 * `first` lets the numbers in the labels run on from one section to the next.
 */
const manyQuestions = (count: number, first = 1) =>
  Array.from({ length: count }, (_, index) => {
    const number = first + index;
    // Tested before the sevens, so number 35 is a yes-or-no question. Of 200 questions, 40 are of
    // this kind, 23 ask for pieces and 137 are text.
    if (number % 5 === 0) return yesNo(`${number}. Is it in its place?`, { isMandatory: 'N' });
    if (number % 7 === 0) return ask('number-only-input', `${number}. Pieces`, { maxValue: 'NA' });
    return text(`${number}. Condition`);
  });

export const longFlat = () => flat(manyQuestions(200));

/**
 * Area 1 has the numbers 1 to 20 and Area 10 has 181 to 200. The ids start again in each section,
 * so number 21 has the id 'S2Q1'.
 */
export const longInSections = () =>
  inSections(
    Object.fromEntries(
      Array.from({ length: 10 }, (_, area) => [
        `Area ${area + 1}`,
        manyQuestions(20, area * 20 + 1),
      ]),
    ),
  );

/** With two photos, in both formats that servers use. */
export const foodSafety = () =>
  inSections({
    'Cold storage': [
      ask('incremental-textbox', 'Display fridge', {
        ...must,
        placeholder: 'Display fridge (°C)',
        minValue: 2,
        maxValue: 2.3,
      }),
      photos('Photo of the display', {
        ...must,
        imagesUploaded: ['', PHOTO, `data:image/png;base64,${PHOTO}`],
      }),
    ],
    'Food Safety & Hygiene': [
      ask('single-value-selection-with-details', 'Was anything thrown away?', {
        ...yesOrNo,
        ...must,
        detailsYes: [text('What was it?', must), photos('Photo of it', must)],
        detailsNo: [yesNo('Were the dates checked?')],
      }),
      withPhotoAndComment('Are the hand-wash stations stocked?', must),
    ],
    Team: [
      ask('label-with-details', 'Health of the team', {
        details: [yesNo('Is everybody well?'), text('Who stays at home?')],
      }),
      text('Checked by', must),
    ],
  });

export const pestControl = () =>
  inSections({
    Kitchen: [yesNo('Are the traps in place?'), text('Where was it seen?', must)],
    Store: [yesNo('Are the doors sealed?')],
  });

export const closing = () =>
  inSections({
    Kitchen: [yesNo('Are the ovens off?'), text('Oil left (litres)', must)],
    Counter: [yesNo('Is the till locked?'), text('Closed by', must)],
  });

/**
 * Returns a builder instead of the questions, as a checklist expects a function that it can call
 * for each template.
 */
export const oneLook = (label: string) => () =>
  flat([text(label, must), yesNo('Is all in order?')]);

const AUDITED = ['Exterior', 'Kitchen', 'Service'];

/**
 * Three areas with four questions of 5 points each make 60 points in all.
 */
export const audit = () =>
  inSections(
    Object.fromEntries(
      AUDITED.map((area) => [
        area,
        ['Is it clean?', 'Is it safe?', 'Is it complete?', 'Is it signed off?'].map((question) =>
          yesNo(`${area}: ${question}`, { scoring: '5' }),
        ),
      ]),
    ),
  );

/**
 * Types that are missing here get the default in `answered`. The empty entries are needed to
 * prevent that: they are not nullish, so headings and labels receive no value. The 2.1 fits even
 * the narrow range of the display fridge, 2 to 2.3.
 */
const ANSWERS: Record<string, Fields> = {
  'number-only-input': { inputValue: 4 },
  'incremental-textbox': { inputValue: '2.1' },
  'star-rating': { inputValue: 4 },
  'date-selection': { inputValue: 'Jan-05-2026' },
  'date-selection-without-label': { inputValue: 'Jan-05-2026' },
  'time-selection': { inputValue: '9:05 AM' },
  'image-capture': { imagesUploaded: [PHOTO] },
  signature: { inputValues: [PHOTO] },
  'upload-pdf': { inputValue: [] },
  'section-header': {},
  'label-with-details': {},
};

/** Fills in the answer of a store without problems. */
export const answered = (question: Question): Question => {
  const { identifier, values, detailsYes, detailsNo, details, imageUpload, comment } = question;
  const isList = identifier === 'multiple-choices' || identifier === 'multiple-selection-tags';
  // Lists take their first two values, such as 'Cups' and 'Lids', which is also the maximum for
  // the tags. Other types take the first value, which is 'Yes' for a yes-or-no question.
  const chosen = isList ? values?.slice(0, 2) : values?.[0];
  // Since 'Yes' is the answer, the details for Yes are answered as well and those for No stay
  // blank. A question without values gets 'In order'.
  return {
    ...question,
    ...(ANSWERS[identifier] ?? { inputValue: chosen ?? 'In order' }),
    ...(detailsYes && { detailsYes: detailsYes.map(answered) }),
    ...(detailsNo && { detailsNo }),
    ...(details && { details: details.map(answered) }),
    ...(imageUpload && { imageUpload: answered(imageUpload) }),
    ...(comment && { comment: { ...comment, inputValue: 'All good' } }),
  };
};

/**
 * A document with neither items nor sections gives an empty list.
 */
export const questionsOf = ({ items, sections }: ChecklistDetails): Question[] =>
  items ?? (sections ?? []).flatMap((section: Section) => section.items ?? []);
