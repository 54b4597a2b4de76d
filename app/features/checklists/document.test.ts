import { keepFile, readKept } from '@/platform/keptFiles';
import { fillIn, GATE, getAnswers, receiveDocument, textOf } from './document';
import { convertBase64ImagesInChecklist, convertLocalImagesToBase64InChecklist } from './photos';
import type { ChecklistDocument } from './records';

jest.mock('@/platform/keptFiles', () => ({
  isKept: jest.requireActual('@/platform/keptAddress').isKept,
  keepFile: jest.fn(async (name: string) => `file://kept/${name}`),
  readKept: jest.fn(),
}));

const text = (id: unknown, inputValue = '') => ({ id, identifier: 'textbox', inputValue }) as never;
const gate = { id: 9, identifier: 'single-value-selection', inputValue: '' };

const inSections: ChecklistDocument = {
  Header: { ChecklistName: 'Opening' },
  ChecklistDetails: {
    ContentType: 'section-based',
    sections: [
      { sectionName: 'A', items: [text(1), text(1), text(null)] },
      { sectionName: 'B', items: [text(1)] },
    ],
  },
  ConditionalQuestions: [gate],
};

test('each question has its own answer, whatever ids the server gives', () => {
  const document = receiveDocument(inSections);
  const answers = getAnswers(document);
  const keys = Object.keys(answers).filter((key) => key !== GATE);
  expect(keys).toHaveLength(4);
  const given = Object.fromEntries(keys.map((key, index) => [key, text(1, `answer ${index}`)]));
  const filled = fillIn(document, { ...answers, ...given });
  const values = filled.ChecklistDetails.sections?.map(({ data }) =>
    data?.map((one) => one.inputValue),
  );
  expect(values).toEqual([['answer 0', 'answer 1', 'answer 2'], ['answer 3']]);
  expect(getAnswers(document)).toEqual(answers);
});

test.each([
  ['', 'No', 'No'],
  ['', 'Yes', ''],
  ['No', 'Yes', 'Yes'],
])('a gate that came as "%s" and is answered "%s" goes as "%s"', (before, answer, after) => {
  const document = receiveDocument({
    ...inSections,
    ConditionalQuestions: [{ ...gate, inputValue: before }],
  });
  const answers = { ...getAnswers(document), [GATE]: { ...gate, inputValue: answer } };
  expect(fillIn(document, answers).ConditionalQuestions?.[0].inputValue).toBe(after);
});

test('a document without a name gets the name that was requested', () => {
  for (const Header of [undefined, null, { ChecklistName: null, StartDate: 'NA' }]) {
    const answer = { ...inSections, Header } as never;
    expect(receiveDocument(answer, 'Closing').Header.ChecklistName).toBe('Closing');
  }
});

test('a document without questions is a failure, not an empty form', () => {
  const details = [null, {}, { ContentType: 'direct-questions', items: null }];
  for (const ChecklistDetails of details) {
    const answer = { Header: null, ChecklistDetails } as unknown as ChecklistDocument;
    expect(() => receiveDocument(answer)).toThrow(expect.objectContaining({ error_code: '0000' }));
  }
});

const number = (inputValue: unknown) => ({ id: 1, identifier: 'number-only-input', inputValue });
const photo = (content: string | null) => ({
  id: 1,
  identifier: 'image-capture',
  imagesUploaded: [content],
});

test.each([
  ['a default value', number(''), number(0), true],
  ['a number as a text', number(12), number('12'), true],
  ['another number', number(12), number(15), false],
  ['a photo with a prefix', photo('AAAA'), photo('data:image/png;base64,AAAA'), true],
  ['another photo', photo('AAAA'), photo('AAAB'), false],
  ['a photo that is gone', photo('AAAA'), photo(null), false],
  ['another score', number(12), { ...number(12), inputScore: '5' }, true],
])('%s is the same answer or not', (_, one, other, isSame) => {
  expect(textOf(one) === textOf(other)).toBe(isSame);
});

const photos = (...imagesUploaded: (string | null)[]) =>
  ({ id: 1, identifier: 'image-capture', imagesUploaded }) as const;
const withPhotos = receiveDocument({
  ...inSections,
  ChecklistDetails: {
    sections: [
      { sectionName: 'A', items: [] },
      {
        sectionName: 'Food Safety & Hygiene',
        items: [
          photos('', 'AAAA', 'data:image/png;base64,BBBB'),
          { id: 2, identifier: 'label-with-details', details: [photos('CCCC'), photos('DDDD')] },
          { id: 3, identifier: 'single-value-image-comments', imageUpload: photos('EEEE') },
        ],
      },
    ],
  },
});

test('photos that come with a document are files, nested ones too, and go as they came', async () => {
  const document = await convertBase64ImagesInChecklist(withPhotos);
  const names = jest.mocked(keepFile).mock.calls.map(([name]) => name.split('/').at(-1));
  const end = 'food_safety__hygiene';
  expect(names).toEqual([
    `image_section1_item0_image_capture_${end}_0.png`,
    `image_section1_item0_image_capture_${end}_1.png`,
    `image_section1_item1_image_capture_${end}_0.png`,
    `image_section1_item1_image_capture_${end}_1.png`,
    `image_section1_item2_image_upload_${end}_0.png`,
  ]);
  expect(JSON.stringify(document)).not.toContain('AAAA');

  const last = jest.mocked(keepFile).mock.calls.length - 1;
  jest
    .mocked(readKept)
    .mockImplementation(async (address) =>
      address.includes('item1') ? undefined : { base64: `${last}`, type: 'image/jpeg' },
    );
  const sent = await convertLocalImagesToBase64InChecklist(document);
  const [first, second] = sent.ChecklistDetails.sections?.[1].data ?? [];
  const photo = `data:image/png;base64,${last}`;
  expect([first.imagesUploaded, second.details?.[0].imagesUploaded]).toEqual([
    [photo, photo],
    [null],
  ]);
  const flat = await convertLocalImagesToBase64InChecklist(document, true);
  expect(flat.ChecklistDetails.sections?.[1].data?.[0].imagesUploaded).toEqual([
    `${last}`,
    `${last}`,
  ]);
});

test('a photo that finds no room on the phone stays in the document', async () => {
  jest.mocked(keepFile).mockRejectedValue(new Error('full'));
  expect(JSON.stringify(await convertBase64ImagesInChecklist(withPhotos))).toContain('AAAA');
});
