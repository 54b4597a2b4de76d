import assert from 'node:assert/strict';
import { test } from 'node:test';
import type { Page } from 'playwright-core';
import {
  button,
  call,
  errorsOf,
  killAndStart,
  onTop,
  openHome,
  openPhone,
  server,
  signIn,
  useBrowser,
} from './browser';

const LINE_MANAGER = '10020';
const PHOTO = new URL('../server/files/counter.png', import.meta.url).pathname;
const FORM = '/v1/grievance/feedbackForm';

useBrowser();

const addPhoto = async (page: Page) => {
  const photos = page.getByTestId('imageContainerTestId');
  const held = await photos.count();
  await onTop(page)('uploadImageContainerTestId').click();
  const chooser = page.waitForEvent('filechooser');
  await button(page, 'From Gallery').click();
  await (await chooser).setFiles(PHOTO);
  await photos.nth(held).waitFor();
};

const chooseFunctionality = async (page: Page, name: string) => {
  await onTop(page)('selectFunctionalityTestId').click();
  await page.getByRole('radio', { name }).click();
  await page.getByTestId('radioCirclePressableTestId').first().waitFor({ state: 'detached' });
};

const sent = async () => (await server.requests()).filter(({ url }) => url.startsWith(FORM));

const openForm = async (page: Page) => {
  await call(page, 'navigate', 'Setting');
  await page.getByText('Share Feedback').click();
  await onTop(page)('descriptionTestId').waitFor();
};

test('people who cannot sign in confirm their phone number and send a help request', async () => {
  let page = await openPhone();
  await page.getByTestId('splashID').waitFor({ state: 'detached' });
  await page.getByTestId('getHelp').click();
  await onTop(page)('employeeTestId').fill(' 1001');
  await onTop(page)('employeeEmailTestId').fill('meera@tavir.example');
  await onTop(page)('mobileNumberTestId').fill('+919876543210');
  await onTop(page)('storeTestId').fill('KRV66120');
  await onTop(page)('descriptionTestId').fill('My password is refused');
  await chooseFunctionality(page, 'Login and sign-up');
  await addPhoto(page);
  assert.doesNotMatch(JSON.stringify(await call(page, 'getState')), /base64/);

  await onTop(page)('submitButtonTestId').click();
  await page.getByText('Employee ID Contain only digits').waitFor();
  await onTop(page)('employeeTestId').fill('99999');
  await page.getByText('Employee ID Contain only digits').waitFor({ state: 'detached' });
  await onTop(page)('submitButtonTestId').click();
  await page.getByText('Invalid employee ID').last().waitFor();
  await onTop(page)('employeeTestId').fill('10010');
  await page.waitForTimeout(600);

  page = await killAndStart(page);
  await page.getByTestId('splashID').waitFor({ state: 'detached' });
  await page.getByTestId('getHelp').click();
  await onTop(page)('imageContainerTestId').waitFor();

  // After a refusal the form keeps its values.
  await server.rule({ url: FORM, status: 500, body: { error: 'The desk is closed' } });
  for (const isTaken of [false, true]) {
    await onTop(page)('submitButtonTestId').click();
    await onTop(page)('otpInput').fill('123456');
    await onTop(page)('continueButton').click();
    if (!isTaken) await page.getByText('The desk is closed').waitFor();
  }
  await page.getByText('Request Submitted').waitFor();
  const [{ body, headers }] = (await sent()).slice(-1);
  assert.equal(headers.authorization, undefined);
  assert.deepEqual(
    { ...body, imageAttachments: body.imageAttachments.map((photo: string) => photo.slice(0, 22)) },
    {
      employeeId: '10010',
      emailId: 'meera@tavir.example',
      mobileNumber: '+919876543210',
      storeId: 'KRV66120',
      description: 'My password is refused',
      modules: ['Login and sign-up'],
      imageAttachments: ['data:image/png;base64,'],
    },
  );
  await onTop(page)('okayBtn').click();
  await signIn(page, LINE_MANAGER);
  await page.getByTestId('homeBottomBar').waitFor();
});

test('feedback keeps its photos on the way back, and ends with Close', async () => {
  let page = await openHome(LINE_MANAGER);
  await openForm(page);
  assert.equal(await onTop(page)('employeeTestId').inputValue(), LINE_MANAGER);
  await onTop(page)('descriptionTestId').fill('It is slow');
  await chooseFunctionality(page, 'Inventory');
  await addPhoto(page);
  await onTop(page)('backButtonTestId').click();

  await openForm(page);
  await onTop(page)('imageContainerTestId').waitFor();
  await page.getByText('Inventory', { exact: true }).last().waitFor();
  assert.equal(await onTop(page)('descriptionTestId').inputValue(), '');
  await onTop(page)('hocCloseButtonTestId').click();

  await openForm(page);
  assert.equal(await page.getByTestId('imageContainerTestId').count(), 0);
  await chooseFunctionality(page, 'Other');
  await onTop(page)('descriptionTestId').fill('It is slow');
  await server.rule({ url: FORM, body: { status: false } });
  await onTop(page)('submitButtonTestId').click();
  await page.getByText('Something went wrong!').waitFor();
  // There is no way to look up a help request.
  await server.rule({ url: FORM, lose: 'cut' });
  await onTop(page)('submitButtonTestId').click();
  await button(page, 'Send again').dblclick();
  await onTop(page)('okayBtn').click();
  await page.getByTestId('homeBottomBar').waitFor();
  assert.equal((await sent()).length, 3);

  // People who leave while it is being sent get a message about the success.
  await openForm(page);
  await chooseFunctionality(page, 'Other');
  await onTop(page)('descriptionTestId').fill('It is still slow');
  await addPhoto(page);
  // A message that comes in between takes nothing away.
  await call(page, 'push', { notification: { title: 'OLO Off request' } }, 'tapped');
  await page.getByRole('tab', { name: 'Pending' }).waitFor();
  await onTop(page)('hocCloseButtonTestId').click();
  await page.getByRole('tab', { name: 'Pending' }).waitFor({ state: 'detached' });
  await onTop(page)('imageContainerTestId').waitFor();
  await server.rule({ url: FORM, delay: 1500, status: 500, body: { error: 'The desk is closed' } });
  await onTop(page)('submitButtonTestId').click();
  await onTop(page)('hocCloseButtonTestId').click();
  await page.getByText('The desk is closed').waitFor();
  await openForm(page);
  await onTop(page)('imageContainerTestId').waitFor();
  await server.rule({ url: FORM, delay: 1500 });
  await onTop(page)('submitButtonTestId').click();
  await onTop(page)('backButtonTestId').click();
  await page.getByText('Request Submitted').waitFor();
  assert.deepEqual(errorsOf(page), []);

  // After a kill nobody knows whether it has arrived, and the form says so.
  await openForm(page);
  await chooseFunctionality(page, 'Other');
  await onTop(page)('descriptionTestId').fill('It is too slow');
  await server.rule({ url: FORM, hang: true });
  await onTop(page)('submitButtonTestId').click();
  await page.waitForTimeout(500);
  page = await killAndStart(page);
  await page.getByTestId('homeBottomBar').waitFor();
  await openForm(page);
  await page.getByText('We don’t know yet whether this has arrived').waitFor();
  assert.equal(await onTop(page)('descriptionTestId').inputValue(), 'It is too slow');
  await button(page, 'Send again').click();
  await page.getByText('Request Submitted').waitFor();
});

test("a manager searches and filters a store's tickets", async () => {
  const page = await openHome(LINE_MANAGER);
  await page.getByText('More', { exact: true }).last().click();
  await page.getByText('Helpdesk (Beta)').click();
  await page.getByRole('radio').filter({ hasText: 'KRV66300' }).click();
  const cards = page.getByTestId('TicketItemCard');
  await page.getByText('Open (12)').waitFor();
  await cards.nth(9).scrollIntoViewIfNeeded();
  await cards.nth(11).waitFor();
  assert.equal(await cards.count(), 12);

  await page.getByTestId('searchList').fill(' chiller ');
  await page.getByTestId('searchList').press('Enter');
  await page.getByText('Open (12)').waitFor({ state: 'detached' });
  await page.getByTestId('filterResolved').click();
  await page.getByTestId('TicketItemCard').filter({ hasText: 'Resolved' }).first().waitFor();
  for (const title of await cards.allInnerTexts()) assert.match(title, /Chiller leaks/);

  await page.getByRole('tab', { name: 'IT', exact: true }).click();
  await page.getByText('Open (4)').waitFor();
  await page
    .getByText(/^ZEPH-/)
    .first()
    .waitFor();
  await page.getByTestId('backButton').click();
  await page.getByTestId('homeBottomBar').waitFor();
  assert.deepEqual(errorsOf(page), []);
});
