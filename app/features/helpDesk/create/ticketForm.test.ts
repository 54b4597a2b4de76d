import { MEGABYTE } from '@/components/files/addedFiles';
import { getHelpDeskCategoryScreenName } from './HelpDeskCategory';
import { createBody, EMPTY, isComplete, refuseFile, type TicketForm } from './ticketForm';
import { toChoices } from './useMasterList';

const entry = (name: string) => ({ id: name.length, name });
const DAYS = {
  manufacturingDate: '2024-03-05',
  expiryDate: '2024-03-01',
  commissaryReceivingDate: '2024-03-06',
};
const IT = { zephCategory: entry('Login'), title: 'a         ', description: 'b'.repeat(20) };
const REPAIR = {
  assetCategory: entry('Oven'),
  issueType: entry('Noise'),
  description: 'a         ',
};
const PESTS = {
  ...DAYS,
  title: 'Ants again',
  description: 'In the flour',
  complaintType: entry('Pest Control'),
  complaintCategory: entry('Ants'),
};
const FOOD = {
  ...PESTS,
  complaintType: entry('Food'),
  material: entry('Cheese'),
  supplier: entry('Dairy'),
  batchNo: '1',
};

test.each<[what: string, type: keyof typeof isComplete, form: Partial<TicketForm>, can: boolean]>([
  ['a title of one letter and nine blanks', 'IT', IT, true],
  ['a title of blanks', 'IT', { ...IT, title: ' '.repeat(10) }, false],
  ['a short description', 'IT', { ...IT, description: 'b'.repeat(19) }, false],
  ['no category', 'IT', { ...IT, zephCategory: null }, false],
  ['no asset where there are some', 'MAINTENANCE', REPAIR, false],
  ['an asset', 'MAINTENANCE', { ...REPAIR, asset: entry('Oven 1') }, true],
  ['pests without a material', 'QUALITY', PESTS, true],
  ['food without a material', 'QUALITY', { ...FOOD, material: null }, false],
  ['a blank batch number', 'QUALITY', { ...FOOD, batchNo: ' ' }, false],
  ['all about food', 'QUALITY', FOOD, true],
  ['a short subject between blanks', 'QUALITY', { ...FOOD, title: ' Ants agai ' }, false],
  ['a day missing', 'QUALITY', { ...FOOD, expiryDate: '' }, false],
])('%s: a ticket of type %s', (_, type, form, can) => {
  expect(isComplete[type]({ ...EMPTY, ...form }, true)).toBe(can);
});

test('a maintenance ticket needs no asset if the store has none', () => {
  expect(isComplete.MAINTENANCE({ ...EMPTY, ...REPAIR }, false)).toBe(true);
});

test("days are sent in the ticket system's format, and fields that do not apply are left out", () => {
  const body = createBody(
    'QUALITY',
    { ...EMPTY, ...PESTS },
    { storeId: 'KRV1', storeEmail: 'a@b' },
  );
  expect(JSON.parse(JSON.stringify(body))).toEqual({
    ticketType: 'QUALITY',
    reporter: { reporterType: 'STORE', storeId: 'KRV1', storeEmail: 'a@b' },
    category: { categoryName: 'Quality & Food Safety' },
    title: 'Ants again',
    description: 'In the flour',
    complaintType: 12,
    complaintCategory: 4,
    manufacturingDate: '03-05-2024',
    expiryDate: '03-01-2024',
    commissaryReceivingDate: '03-06-2024',
  });
});

test.each([
  [10 * MEGABYTE, 10 * MEGABYTE, undefined],
  [10 * MEGABYTE + 1, 0, 'File size should be less than 10 MB'],
  [5 * MEGABYTE + 1, 15 * MEGABYTE, 'Total size should be less than 20 MB'],
])('a file of %i bytes beside %i others', (size, held, refusal) => {
  expect(refuseFile(size, held)).toBe(refusal);
});

test('of odd entries those are offered that can be shown and sent', () => {
  const answer = [null, 5, { id: 1 }, { id: '', name: 'A' }, { id: { a: 1 }, name: 'B' }];
  const fine = [
    { id: 0, name: 'C' },
    { id: 'x', name: 7 },
  ];
  expect(toChoices([...answer, { id: 2, name: {} }, ...fine], 'id', 'name')).toEqual([
    { id: 0, name: 'C' },
    { id: 'x', name: '7' },
  ]);
  expect(toChoices('none', 'id', 'name')).toEqual([]);
});

test.each([
  ['ZEPH', 'QUALITY', 'CreateTicketZeph'],
  ['MSDYNAMICS', 'MAINTENANCE', 'CreateTicketMsdMaintenance'],
  ['MSDYNAMICS', 'QUALITY', 'CreateTicketMsdQfs'],
  ['MSDYNAMICS', null, undefined],
  [null, 'QUALITY', undefined],
])('a category of %s, %s opens %s', (type, subType, screen) => {
  expect(getHelpDeskCategoryScreenName({ type, subType })).toBe(screen);
});
