/*
 * Creates tickets of three categories and compares the request that arrives with what was entered.
 * The way is the same in each test: the list of tickets, the choice of a category, the fields that
 * this category asks for, the submit button and the sheet with the new number, which `finish`
 * closes. A form keeps its draft for its own category through a kill, a refusal or another ticket,
 * and loses it when its ticket is created. `sent` also returns refused requests, so the tests
 * reckon with them.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import type { Page } from 'playwright-core';
import {
  attach,
  button,
  errorsOf,
  field,
  killAndStart,
  onTop,
  openHome,
  server,
  useBrowser,
} from './browser';
import { begin, box, chooseFor as choose, mark, openTickets } from './sending';

const MANAGER = '10010';
/**
 * The app has to add the reporter by itself, as the tests don't enter it anywhere.
 */
const STORE = { reporterType: 'STORE', storeId: 'KRV66120', storeEmail: 'krv66120@tavir.example' };
/**
 * The limits count 1024 * 1024 bytes to a megabyte, so a file may have up to 10,485,760 bytes.
 */
const MEGABYTE = 1_048_576;

useBrowser();

/**
 * Tickets of all categories go to an address with the same ending; `ticketType` in the body tells
 * them apart.
 */
const sent = async () =>
  (await server.requests())
    .filter(({ method, url }) => method === 'POST' && url.endsWith('/ticket'))
    .map(({ body }) => body);

/** Closes the result sheet and returns the ticket's number. */
const finish = async (page: Page, system: string) => {
  await page.getByText(`Ticket created successfully on ${system}`).waitFor();
  // The number is on the sheet only, so it has to be read before Okay closes it.
  const number = await onTop(page)('ticketValue').innerText();
  await button(page, 'Okay').click();
  await page.getByText('Submitted!').waitFor({ state: 'detached' });
  return number;
};

test('a ticket for the IT system carries its files, after a kill and a refusal', async () => {
  let page = await openHome(MANAGER);
  await openTickets(page);
  // The search stays set while the ticket is written. It has to be cleared at the end, or it would
  // hide the new ticket in the list.
  await onTop(page)('searchList').fill('chiller');
  await onTop(page)('searchList').press('Enter');
  await begin(page, 'Software/Application');
  await choose(page, 'Select Category', 'Printer');
  await box(page, 'Title').fill('Printer at the counter');
  // These are 15 characters, fewer than the twenty asked for; the longer text below has 26.
  await box(page, 'Description').fill('It prints blank');
  assert.ok(await button(page, 'Submit').isDisabled(), 'twenty characters are asked for');
  await box(page, 'Description').fill('It prints blank pages only');
  await attach(page, 'hygieneGuide.pdf');
  await page.getByTestId('removeAttachment0').waitFor();
  // The draft is saved a little after the last change, so a kill right away could lose the file.
  await page.waitForTimeout(500);

  page = await killAndStart(page);
  await openTickets(page);
  await onTop(page)('searchList').fill('chiller');
  await begin(page, 'Software/Application');
  assert.equal(await box(page, 'Title').inputValue(), 'Printer at the counter');
  // The rule gives a body but no status, so the message has to come from what the body says.
  const refusal = { error: 'Internal Server Error', error_code: 1044 };
  await server.rule({ url: '/ticket', method: 'POST', body: refusal });
  await button(page, 'Submit').click();
  await page.getByText('due to heavy payload').waitFor();

  const film = (size: number) => ({
    name: 'counter.mp4',
    content: Buffer.alloc(size, 7),
  });
  // One byte over the limit for a single file; the next film has exactly 10 MB and is accepted.
  await attach(page, film(10 * MEGABYTE + 1));
  await page.getByText('File size should be less than 10 MB').waitFor();
  await attach(page, film(10 * MEGABYTE));
  await page.getByTestId('removeAttachment1').waitFor();
  // Allowed by itself, but with the first film and the PDF it makes more than 20 MB.
  await attach(page, film(10 * MEGABYTE));
  await page.getByText('Total size should be less than 20 MB').waitFor();
  await button(page, 'Submit').dblclick();
  const number = await finish(page, 'ZEPH');

  // The first request is the refused one. `others` has to be empty, although the button was
  // pressed twice in a row.
  const [, ticket, ...others] = await sent();
  assert.deepEqual(others, []);
  const { uploadAttachments, ...rest } = ticket;
  assert.deepEqual(rest, {
    ticketType: 'IT',
    reporter: STORE,
    category: { categoryName: 'Software/Application' },
    zeph_category_name: 'Printer',
    title: 'Printer at the counter',
    description: 'It prints blank pages only',
  });
  const files = uploadAttachments.map((file: Record<string, string>) => {
    const bytes = Buffer.from(file.base64Data, 'base64');
    // A large file is compared by its length, which a cut or padded upload would change, and a
    // small one by its first four characters, such as '%PDF'.
    return [file.extension, bytes.length > MEGABYTE ? bytes.length : bytes.toString().slice(0, 4)];
  });
  assert.deepEqual(files, [
    ['PDF', '%PDF'],
    ['MP4', 10 * MEGABYTE],
  ]);

  assert.equal(await onTop(page)('searchList').inputValue(), '', 'a new ticket shows at once');
  await page.getByText(number).waitFor();
  await begin(page, 'Software/Application');
  assert.equal(await box(page, 'Title').inputValue(), '');
});

test('a ticket about maintenance names the asset, where the store has one', async () => {
  const page = await openHome(MANAGER);
  await openTickets(page);
  await begin(page, 'Maintenance');
  // `field` reads the name as a pattern, so the star at the end of the label has to be escaped.
  assert.ok(await field(page, 'Issue Type\\*').isDisabled());
  await choose(page, 'Asset Category', 'Oven');
  await choose(page, 'Asset', 'Toaster');
  await choose(page, 'Issue Type', 'Odd noise');
  // The change of category has to drop the toaster and its issue. The body below therefore has
  // null as the asset and an issue of the new category.
  await choose(page, 'Asset Category', 'Civil Work');
  await choose(page, 'Issue Type', 'Seepage');
  await box(page, 'Description').fill('The wall is wet');
  // The delay keeps the request under way while the test tries to close the form and then goes
  // back.
  await server.rule({ url: '/ticket', method: 'POST', delay: 1500 });
  await button(page, 'Submit').click();
  await onTop(page)('hocCloseButtonTestId').click();
  assert.ok(await onTop(page)('discardTicketBtn').isVisible(), 'Close waits for the answer');
  // People who leave early still get a message, but no new screen opens.
  await page.goBack();
  await page.getByText('Ticket created successfully on MS Dynamics').waitFor();
  // The choice of a category has to stay on top; the late answer may bring a message but no result
  // sheet.
  assert.ok(await button(page, 'Continue').isVisible());
  const [{ ticketType, ...body }] = await sent();
  assert.deepEqual([ticketType, body.assetId, body.issueType], ['MAINTENANCE', null, 'AC-5-1']);
  await onTop(page)('hocCloseButtonTestId').click();
  await page.getByText('The wall is wet').waitFor();
});

test('a ticket about quality asks for what its complaint needs', async () => {
  const page = await openHome(MANAGER);
  await openTickets(page);
  await begin(page, 'Quality');
  await box(page, 'Subject').fill('Cheese smells of soap');
  await box(page, 'Description').fill('All of the last box');
  await choose(page, 'Complaint Type', 'Food Quality');
  await choose(page, 'Complaint Category', 'Odd smell');
  await choose(page, 'Material', 'Mozzarella');
  await field(page, 'Supplier\\*').click();
  await mark(page, 'Pellora');
  // Capitals find 'Anvik' as well. The supplier ticked before is no longer chosen, so nobody can
  // confirm one that the search has hidden.
  await onTop(page)('SearchBox').fill('AN');
  assert.ok(await button(page, 'Confirm').isDisabled(), 'a search ends the choice');
  await mark(page, 'Anvik');
  await button(page, 'Confirm').click();
  await box(page, 'Batch Number').fill('B-1');
  // Submit has to stay disabled until the last of the three dates is set. Each picker starts with
  // a date, so Apply is enough.
  for (const day of ['Manufacturing Date', 'Expiry Date', 'Commissary Receiving Date']) {
    assert.ok(await button(page, 'Submit').isDisabled());
    await field(page, `${day}\\*`).click();
    await button(page, 'Apply').click();
  }
  await button(page, 'Submit').click();
  // `finish` runs first and closes the sheet, so the number is then looked for in the list.
  await page.getByText(await finish(page, 'MS Dynamics')).waitFor();

  const [{ batchNo, complaintCategory, material, supplier, expiryDate }] = await sent();
  // The names chosen on the screen are sent as codes, and the supplier's code starts with that of
  // its material.
  assert.deepEqual(
    [batchNo, complaintCategory, material, supplier],
    ['B-1', 'CT-1-1', 'MT-1', 'MT-1-1'],
  );
  assert.match(expiryDate, /^\d\d-\d\d-20\d\d$/);

  await begin(page, 'Quality');
  await choose(page, 'Material', 'Lettuce');
  // This type has no use for a material, so the field disappears. When the next type brings it
  // back, it has to be empty and not still hold 'Lettuce'.
  await choose(page, 'Complaint Type', 'Pest Control');
  assert.ok(await field(page, 'Material\\*').isHidden());
  await choose(page, 'Complaint Type', 'Packaging');
  assert.equal(await field(page, 'Material\\*').getAttribute('aria-label'), 'Material*, Select');
  assert.deepEqual(errorsOf(page), []);
});

test('a form waits for its own file and its own ticket only', async () => {
  const page = await openHome(MANAGER);
  await openTickets(page);
  await begin(page, 'Software/Application');
  await choose(page, 'Select Category', 'Printer');
  await box(page, 'Title').fill('Printer at the counter');
  await box(page, 'Description').fill('It prints blank pages only');
  // Holds back each write to the cache by a second, so that the file is still being stored when
  // the button is checked. It has to be a `function`, because an arrow function would lose the
  // cache that `put` is called on.
  await page.evaluate(() => {
    const { put } = Cache.prototype;
    Cache.prototype.put = async function (...args) {
      await new Promise((resolve) => setTimeout(resolve, 1000));
      return put.apply(this, args);
    };
  });
  await attach(page, 'hygieneGuide.pdf');
  assert.ok(await onTop(page)('submitTicketBtn').isDisabled(), 'it would go without the file');
  await page.getByTestId('removeAttachment0').waitFor();

  // Here `error` is an object and can't be shown as a text, so the app has to fall back to its
  // general message.
  await server.rule({ url: '/ticket', method: 'POST', body: { error_code: 5, error: { a: 1 } } });
  await button(page, 'Submit').click();
  await page.getByText('Something went wrong while processing your request').waitFor();
  // The first ticket stays without an answer while one of another category is written and sent.
  await server.rule({ url: '/ticket', method: 'POST', hang: true });
  await button(page, 'Submit').click();
  await onTop(page)('hocCloseButtonTestId').click();
  await mark(page, 'Maintenance');
  await button(page, 'Continue').click();
  await choose(page, 'Asset Category', 'Civil Work');
  await choose(page, 'Issue Type', 'Seepage');
  await box(page, 'Description').fill('The wall is wet');
  await button(page, 'Submit').click();
  await finish(page, 'MS Dynamics');
  await begin(page, 'Software/Application');
  // The success of the other ticket may not clear this draft or end its waiting.
  assert.equal(await box(page, 'Title').inputValue(), 'Printer at the counter');
  assert.ok(await onTop(page)('submitTicketBtn').isDisabled(), 'it is still on its way');
  // Cancelling gives up the request that hangs; only then can the same draft be sent again.
  await page.getByTestId('cancelUpload').click();
  await page.getByTestId('uploadNotice').waitFor({ state: 'detached' });
  await button(page, 'Submit').click();
  await finish(page, 'ZEPH');
});
