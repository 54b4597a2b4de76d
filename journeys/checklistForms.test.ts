import assert from 'node:assert/strict';
import { beforeEach, test } from 'node:test';
import type { Locator, Page } from 'playwright-core';
import type { Question, Section, ToDoItem } from '../app/features/checklists/records';
import { PHOTO } from '../server/features/checklistQuestions';
import { storeBy } from '../server/organisation';
import {
  call,
  errorsOf,
  killAndStart,
  leaveAndReturn,
  onTop,
  openHome,
  server,
  useBrowser,
} from './browser';

useBrowser();

const STORE = 'KRV66120';

/** The time until an answer is saved. */
const SAVING_MS = 500;

const openForm = async (page: Page, checklist: string) => {
  await page.getByTestId('homeBottomBar').waitFor();
  await call(page, 'navigate', 'CheckListScreen');
  const card = page.getByTestId('checklistCard').filter({ hasText: checklist });
  await card.getByTestId('isFireValidBtn').click();
  await page.getByTestId('outerHeader').filter({ hasText: checklist }).waitFor();
};

const file = (name: string, mimeType: string, content: string) => ({
  name,
  mimeType,
  buffer: Buffer.from(content, 'base64'),
});

const choose = async (page: Page, button: Locator, chosen: ReturnType<typeof file>) => {
  const [picker] = await Promise.all([page.waitForEvent('filechooser'), button.click()]);
  await picker.setFiles(chosen);
};

/** The same questions as a flat checklist and in sections. */
const parts: ((page: Page) => Promise<void>)[] = [
  async (page) => {
    await page.getByLabel('Manager on duty').fill('Asha');
    await page.getByPlaceholder('Weather outside').fill('Rain');
    await page.getByLabel('People on shift +').click();
    await page.getByLabel('People on shift +').click();
    await page.getByTestId('timerBtn').click();
    await page.getByLabel('temp').hover();
    await page.mouse.wheel(0, 80);
    await page.getByLabel('temp').getByText('3.7').waitFor();
    await page.getByTestId('confirmBtn').click();
    await page.getByLabel('Walk-in chiller (°C) -').click();
    await page.getByTestId('isSingleValSel').first().getByText('Yes').click();

    const delivery = page.getByTestId('isSingleValSelectionWithDetails');
    await delivery.getByText('Yes').click();
    await delivery.getByLabel('Supplier').fill('Fresh Foods');
    await delivery.getByLabel('Delivered at').click();
    await page.getByTestId('applyButton').click();
    await delivery.getByLabel('Add a photo').click();
    await page.getByTestId('addImageFromCamera').click();
    await page.getByLabel('Take a photo').click();
    await delivery.getByTestId('deleteButton0').waitFor();
  },
  async (page) => {
    await page.getByTestId('star4').click();
    await page.getByTestId('multipleChoice1').click();
    await page.getByTestId('multiSelect').click();
    for (const tag of ['Lids', 'Napkins', 'Straws', 'Gloves']) {
      await page.getByTestId('chosenValue').filter({ hasText: tag }).click();
    }
    await page.getByPlaceholder('Search...').fill('str');
    await page.getByTestId('itemTestIDField').click();
    await page.getByTestId('multiSelect').click();

    const counter = page.getByTestId('isImageCapture').filter({ hasText: 'Photo of the counter' });
    await counter.getByLabel('Add a photo').click();
    const photo = file('counter.png', 'image/png', PHOTO);
    await choose(page, page.getByTestId('addImageFromLibrary'), photo);
    await counter.getByTestId('deleteButton0').waitFor();
    await choose(page, page.getByTestId('uploadButton'), file('a.pdf', 'application/pdf', 'JVBE'));
    await page.getByTestId('deleteDocument0').waitFor();

    const washrooms = page.getByTestId('uploadImageCommentSectionTestId');
    await washrooms.getByText('No', { exact: true }).click();
    await washrooms.getByLabel('Comment').fill('Wet floor');
    await washrooms.getByLabel('Add a photo').click();
    await choose(page, page.getByTestId('addImageFromLibrary'), photo);
    await washrooms.getByTestId('deleteButton0').waitFor();
  },
  async (page) => {
    await page.getByLabel('Next fire drill').click();
    await page.getByTestId('dateSubmit').click();
    await page.getByLabel('Date of the last pest control').click();
    await page.getByTestId('dateSubmit').click();
    await page.getByLabel('Doors opened at').click();
    await page.getByTestId('applyButton').click();
    await page.getByLabel('Floats counted +').click();
    await page.getByLabel('Counted by').fill('Ravi');
    await page.getByLabel('Anything else?').fill('No');

    const pad = page.getByTestId('signature');
    await pad.scrollIntoViewIfNeeded();
    const { x, y } = (await pad.boundingBox()) ?? { x: 0, y: 0 };
    await page.mouse.move(x + 40, y + 60);
    await page.mouse.down();
    await page.mouse.move(x + 120, y + 140, { steps: 5 });
    await page.mouse.up();
    await page.getByTestId('validSignature').getByText('Submit').click();
    await page.getByLabel('Number of the seal').fill('77');
  },
];

const write = (value: unknown): unknown => {
  if (Array.isArray(value)) return value.map(write);
  if (typeof value !== 'string') return value;
  if (/^\d{1,2}:\d\d [AP]M$/.test(value)) return 'a time';
  if (/^[A-Z][a-z]{2}-\d\d-\d{4}$/.test(value)) return 'a day';
  return value.replace(/^(iVBOR|\/9j\/).+/, 'Base64').replace(/;base64,.+/, '');
};

/** The answers by the questions' texts. */
const read = (questions: Question[] = []): [string, unknown][] =>
  questions.flatMap((question) => {
    const { label, placeholder, inputValue, imagesUploaded, inputValues } = question;
    const { detailsYes, details, imageUpload, comment } = question;
    const parts = [...(detailsYes ?? []), ...(details ?? [])];
    return [
      [label || placeholder || '', write(inputValues ?? imagesUploaded ?? inputValue)],
      ...read([...parts, ...[imageUpload ?? [], comment ?? []].flat()]),
    ];
  });

/** Photos have no prefix in a list without sections. */
const answersWith = (photo: string) => ({
  'Before the doors open': undefined,
  'Manager on duty': 'Asha',
  'Weather outside': 'Rain',
  'People on shift': 2,
  'Walk-in chiller (°C)': '3.6',
  'Are all lights working?': 'Yes',
  'Has anything been delivered?': 'Yes',
  Supplier: 'Fresh Foods',
  'Delivered at': 'a time',
  'Delivery note': [photo],
  'Cleanliness of the dining area': 4,
  'Opened counters': ['Dine in', 'Delivery'],
  'Low on stock': ['Cups', 'Straws'],
  'Photo of the counter': [photo],
  'Upload the cleaning roster': ['data:application/pdf'],
  'Are the washrooms clean?': 'No',
  Photo: [photo],
  Comment: 'Wet floor',
  'Next fire drill': 'a day',
  'Date of the last pest control': 'a day',
  'Doors opened at': 'a time',
  'Cash counter': '',
  'Floats counted': 1,
  'Counted by': 'Ravi',
  'Anything else?': 'No',
  'Signature of the manager': ['data:image/png'],
  'Number of the seal': '77',
});

const openAtStore = async (employee = '10010') => {
  const page = await openHome(employee);
  const { latitude, longitude } = storeBy(STORE);
  await page.context().grantPermissions(['geolocation', 'camera']);
  await page.context().setGeolocation({ latitude, longitude });
  return page;
};

beforeEach(() => server.reset());

const checkSent = async (page: Page) => {
  await page.getByText('Good job!').waitFor();
  const sent = await server.bodies('/checklists/save');
  assert.equal(sent.length, 1);
  const { items, sections = [] } = sent[0].checklistBody.ChecklistDetails;
  const questions = items ?? sections.flatMap((section: Section) => section.items);
  const photo = items ? 'Base64' : 'data:image/png';
  assert.deepEqual(Object.fromEntries(read(questions)), answersWith(photo));
  assert.deepEqual(errorsOf(page), []);
};

test('every type of question is answered in one list, over a killed app', async () => {
  // A card of the home can't be drawn. It must not drop the checklist when it tries again.
  await server.rule({ url: 'checklists/summary', spoil: { how: 'type', turn: 0, turns: 2 } });
  const first = await openAtStore();
  await first.getByTestId('guard').waitFor();
  await openForm(first, 'Kitchen Opening');
  await parts[0](first);
  await leaveAndReturn(first);
  await parts[1](first);
  await first.waitForTimeout(SAVING_MS);
  const page = await killAndStart(first);
  await openForm(page, 'Kitchen Opening');
  await parts[2](page);
  await page.getByTestId('isSubmitData').click();
  await checkSent(page);
});

test('every type of question is answered section by section, over a killed app', async () => {
  const first = await openAtStore();
  await openForm(first, 'Store Readiness');
  await parts[0](first);
  await first.getByTestId('nextSection').click();
  await parts[1](first);
  await first.waitForTimeout(SAVING_MS);
  const page = await killAndStart(first);
  await openForm(page, 'Store Readiness');
  await onTop(page)('nextSection').click();
  await onTop(page)('nextSection').click();
  await parts[2](page);
  await page.getByTestId('submitChecklist').click();
  await checkSent(page);
});

test('newer answers of a colleague win over those that the server has taken', async () => {
  const page = await openAtStore();
  const colleague = await openAtStore('10015');
  const oil = (of: Page) => of.getByLabel('Oil left (litres)');
  const answer = async (who: Page, litres: string) => {
    await openForm(who, 'Closing Checks');
    await oil(who).fill(litres);
    const taken = who.waitForResponse((response) => response.url().endsWith('/partialSave'));
    await onTop(who)('nextSection').click();
    await taken;
    await who.goBack();
  };
  await answer(colleague, '12');
  await answer(page, '15');
  await openForm(colleague, 'Closing Checks');
  assert.equal(await oil(colleague).inputValue(), '15');

  // Also while the form is open.
  await answer(page, '17');
  await openForm(page, 'Closing Checks');
  const submit = async (who: Page) => {
    await onTop(who)('submitChecklist').click();
    await who.getByText('Good job!').waitFor();
    const { checklistBody } = (await server.bodies('/checklists/save')).at(-1);
    const [kitchen, counter] = checklistBody.ChecklistDetails.sections;
    return [kitchen.items[1].inputValue, counter.items[1].inputValue];
  };
  await onTop(colleague)('nextSection').click();
  await colleague.getByTestId('isSingleValSel').getByText('Yes').click();
  await colleague.getByLabel('Closed by').fill('Lata');
  assert.deepEqual(await submit(colleague), ['17', 'Lata']);

  // Also after the colleague has submitted the checklist.
  assert.deepEqual(await submit(page), ['17', 'Lata']);
});

test('two colleagues with the same list keep the answers of each other', async () => {
  const page = await openAtStore();
  const colleague = await openAtStore('10015');
  await call(colleague, 'navigate', 'CheckListScreen');
  const card = (name: string) => colleague.getByTestId('checklistCard').filter({ hasText: name });
  const start = (name: string) => card(name).getByTestId('isFireValidBtn').click();
  await card('Pest Control').getByText('Start Filling').waitFor();

  await openForm(page, 'Pest Control');
  await page.getByTestId('pressableBtn').getByText('Submit').click();
  await page.getByText('Good job!').waitFor();
  await page.getByRole('button', { name: 'Okay' }).click();
  await start('Pest Control');
  await colleague.getByText('has been completed successfully').waitFor();
  await card('Pest Control').getByText('Completed').waitFor();

  const leaveSection = async (who: Page) => {
    const taken = who.waitForResponse((response) => response.url().endsWith('/partialSave'));
    await onTop(who)('nextSection').click();
    const { checklistBody } = (await taken).request().postDataJSON();
    return checklistBody.ChecklistDetails.sections[0].items;
  };
  const warmer = page.getByLabel('Display fridge (°C) +');
  await openForm(page, 'Food Safety & Hygiene');
  await warmer.click();
  await leaveSection(page);
  // The colleague's list doesn't know yet that it was begun.
  await start('Food Safety');
  await colleague.getByText('2.1').waitFor();

  await onTop(page)('previousSection').click();
  await warmer.click();
  await leaveSection(page);
  await colleague.getByTestId('deleteButton0').click();
  const [fridge, photo] = await leaveSection(colleague);
  assert.deepEqual([fridge.inputValue, photo.imagesUploaded.length], ['2.2', 1]);

  // Both have a list without sections open when the first one submits it.
  const both = [page, colleague];
  const lastAnswers = async () => {
    const { checklistBody } = (await server.bodies('/checklists/save')).at(-1);
    return checklistBody.ChecklistDetails.items.map(({ inputValue }: Question) => inputValue);
  };
  for (const who of both) await openForm(who, 'Waste Register');
  await page.getByLabel('Thrown away (kg)').fill('3');
  await page.getByTestId('isSingleValSel').getByText('Yes').click();
  await page.getByTestId('isSubmitData').click();
  await page.getByText('Good job!').waitFor();
  await colleague.getByTestId('isSingleValSel').getByText('No').click();
  await colleague.getByTestId('isSubmitData').click();
  // What is missing has been answered by the other one.
  while (!(await colleague.getByLabel('Thrown away (kg)').inputValue()))
    await colleague.waitForTimeout(50);
  await colleague.getByTestId('isSubmitData').click();
  await colleague.getByText('Good job!').waitFor();
  assert.deepEqual(await lastAnswers(), ['3', 'No']);

  for (const who of both) await openForm(who, 'Annual Stocktake');
  for (const [index, who] of both.entries()) {
    await who.getByLabel('1. Condition', { exact: true }).fill(`Seen ${index + 1} times`);
    await who.getByLabel(`${index + 2}. Condition`, { exact: true }).fill('Torn');
    await who.getByTestId('isSubmitData').click();
    await who.getByText('Good job!').waitFor();
  }
  assert.deepEqual((await lastAnswers()).slice(0, 3), ['Seen 2 times', 'Torn', 'Torn']);
});

test('a checklist can be filled although the list also names an earlier one', async () => {
  const page = await openAtStore();
  await page.route('**/toDoList*', async (route) => {
    const { list } = await (await route.fetch()).json();
    const [today] = list.filter(({ checklistName }: ToDoItem) => checklistName === 'Pest Control');
    const earlier = { id: 0, currentStatus: 'Completed', startDate: '01-12-2026 06:00 AM' };
    await route.fulfill({ json: { list: [{ ...today, ...earlier }, ...list] } });
  });
  await openForm(page, 'Pest Control');
});

test('a double tap skips no section, and only what was seen is an answer', async () => {
  const page = await openAtStore();
  await openForm(page, 'Food Safety & Hygiene');
  await page.getByLabel('Display fridge (°C) +').waitFor();
  await onTop(page)('nextSection').dblclick();
  await page.getByText('Was anything thrown away?').waitFor();
  await page.goBack();
  await openForm(page, 'Store Readiness');
  await onTop(page)('submitChecklist').click();
  await page.getByText('Failed to submit').waitFor();
  await page.getByText('Before opening').waitFor();

  await page.goBack();
  await openForm(page, 'Pest Control');
  await page.getByRole('radio', { name: 'Yes' }).click();
  await page.getByLabel('Where was it seen?').fill('Nowhere');
  await page.goBack();
  await openForm(page, 'Pest Control');
  await page.getByRole('radio', { name: 'No' }).first().click();
  await onTop(page)('buttonID').click();
  await page.getByText('Good job!').waitFor();
  const [{ checklistBody }] = await server.bodies('/checklists/save');
  assert.equal(checklistBody.ConditionalQuestions[0].inputValue, 'No');
});

test('with 200 questions, a key stroke redraws one, and only few are mounted', async () => {
  const page = await openAtStore();
  await openForm(page, 'Annual Stocktake');
  const boxes = page.getByTestId('Is_Text_Box');
  await boxes.nth(3).getByTestId('textInput').click();
  await page.evaluate(() => {
    const touched = new Set<Element>();
    Object.assign(globalThis, { touched });
    new MutationObserver((changes) => {
      for (const { target } of changes) {
        const element = target instanceof Element ? target : target.parentElement;
        // Skips elements that change by themselves, such as clocks.
        const question = element?.closest('[data-testid="Is_Text_Box"]');
        if (question) touched.add(question);
      }
    }).observe(document.body, { subtree: true, childList: true, attributes: true });
  });
  await page.keyboard.type('As good as new');
  const touched = await page.evaluate(
    () => (globalThis as unknown as { touched: Set<Element> }).touched.size,
  );
  assert.equal(touched, 1);
  assert.ok((await boxes.count()) < 60);
});
