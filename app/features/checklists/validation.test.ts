import type { ChecklistDocument, Question } from './records';
import {
  findMissingAnswer,
  validateSectionBaseQuestion,
  validateSingleSection,
} from './validation';

const text = { id: 1, identifier: 'textbox', isMandatory: 'Y', inputValue: '' };
const choice = {
  id: 2,
  identifier: 'single-value-selection-with-details',
  isMandatory: 'Y',
  values: ['Yes', 'No'],
  detailsYes: [text],
  detailsNo: [],
};
const comment = {
  id: 3,
  identifier: 'single-value-image-comments',
  isMandatory: 'Y',
  allowImageUpload: 'true',
  imageUploadMandatory: ['No'],
  imageUpload: { id: 4, identifier: 'image-capture', imagesUploaded: [] },
  allowComments: true,
  commentsMandatory: ['No'],
  comment: { id: 5, identifier: 'textbox', inputValue: '' },
};
const photo = { ...comment.imageUpload, imagesUploaded: ['file://kept/1.png'] };
const heading = { id: 6, identifier: 'label-with-details', inputValue: '', details: [text] };

/** The results of the full check, of a section's title and in a flat list. */
test.each<[string, Question, boolean, boolean, boolean]>([
  ['no text', text, false, false, false],
  ['blanks', { ...text, inputValue: '  ' }, true, false, true],
  ['an optional text', { ...text, isMandatory: 'N' }, true, true, true],
  [
    'a temperature of 0',
    { ...text, identifier: 'incremental-textbox', inputValue: 0 },
    false,
    false,
    false,
  ],
  [
    'a temperature',
    { ...text, identifier: 'incremental-textbox', inputValue: '2.5' },
    true,
    true,
    true,
  ],
  [
    'a number that nobody has seen',
    { ...text, identifier: 'number-only-input' },
    false,
    false,
    false,
  ],
  ['no choice', { ...text, identifier: 'single-value-selection' }, false, false, false],
  ['a choice with open details', { ...choice, inputValue: 'Yes' }, false, false, false],
  ['a choice without', { ...choice, inputValue: 'No' }, true, true, true],
  ['"No" without photo', { ...comment, inputValue: 'No' }, false, false, false],
  [
    '"No" without comment',
    { ...comment, inputValue: 'No', imageUpload: photo },
    false,
    false,
    false,
  ],
  ['"Yes", which needs neither', { ...comment, inputValue: 'Yes' }, true, true, true],
  [
    'an optional "No" without photo',
    { ...comment, inputValue: 'No', isMandatory: 'N' },
    false,
    false,
    true,
  ],
  [
    '"No" without fields for a photo and a comment',
    { ...comment, allowImageUpload: 'false', allowComments: 'false', inputValue: 'No' },
    true,
    true,
    true,
  ],
  [
    'a choice with one list of details, which is never shown',
    { ...choice, detailsNo: undefined, inputValue: 'Yes' },
    true,
    true,
    true,
  ],
  ['no photo', { ...comment.imageUpload, isMandatory: 'Y' }, false, false, false],
  ['open questions under a heading', { ...heading, isMandatory: 'Y' }, false, false, false],
  ['a heading with a null', { ...heading, isMandatory: 'Y', details: null }, true, true, true],
  ['a heading', { ...heading, isMandatory: 'Y', details: [] }, true, true, true],
  [
    'a saved signature',
    { id: 7, identifier: 'signature', isMandatory: 'Y', inputValue: '', inputValues: ['AA'] },
    true,
    true,
    true,
  ],
])('%s', (_, question, isValid, isComplete, isEnough) => {
  const section = { sectionName: 'A', data: [question] };
  const document = (ChecklistDetails: ChecklistDocument['ChecklistDetails']) => ({
    Header: { ChecklistName: 'A' },
    ChecklistDetails,
  });
  expect([
    validateSectionBaseQuestion(document({ sections: [section] })),
    validateSingleSection(section),
    findMissingAnswer(document({ items: [question] })) === -1,
  ]).toEqual([isValid, isComplete, isEnough]);
});
