import type { Page } from 'playwright-core';
import { button, call, field, onTop, openPhone, signIn } from './browser';

/** The time until typed text is saved. */
export const SAVING_MS = 500;

/** A fixed time, so that the selected minute doesn't pass before the form is sent. */
export const MORNING = new Date('2026-03-11T09:15:30');

export const openInTheMorning = async (employeeId: string) => {
  const page = await openPhone();
  // Before the sign-in, because its answer tells the app how far the server's clock is ahead.
  await page.clock.setFixedTime(MORNING);
  await signIn(page, employeeId);
  await page.getByTestId('homeBottomBar').waitFor();
  // Taps right after a new screen has opened are ignored.
  await page.waitForTimeout(300);
  return page;
};

/** Fills in the required fields of the task form. */
export const fillTask = async (page: Page, title: string) => {
  const get = onTop(page);
  await get('taskTitle').fill(title);
  await get('taskNotes').fill('Please send a photo');
  await field(page, 'Category').click();
  await page.getByRole('radio', { name: 'Maintenance' }).click();
  // The current minute is chosen, and must not pass before the task is sent.
  const seconds = await page.evaluate(() => new Date().getSeconds());
  if (seconds > 40) await page.waitForTimeout((60 - seconds) * 1000);
  await field(page, 'Due Time').click();
  await get('applyButton').click();
};

/** A row in a list of recipients. */
export const row = (page: Page, name: string) =>
  page.getByRole('checkbox', { name }).filter({ visible: true }).last();
export const apply = (page: Page) => button(page, 'Apply Selection').click();

/** The tickets of a store's manager. */
export const openTickets = async (page: Page) => {
  await page.getByTestId('homeBottomBar').waitFor();
  await call(page, 'navigate', 'HELP_DESK_LIST');
  await onTop(page)('TicketItemCard').waitFor();
};

/** Selects an entry of the list on top. */
export const mark = (page: Page, name: string) =>
  page.getByRole('radio', { name }).filter({ visible: true }).last().click();

/** Selects a value for a field of the ticket form. */
export const chooseFor = async (page: Page, name: string, entry: string) => {
  await field(page, `${name}\\*?`).click();
  await mark(page, entry);
  await button(page, 'Confirm').click();
};

/** Opens the ticket form of a category. */
export const begin = async (page: Page, category: string) => {
  await onTop(page)('floatingBtn').click();
  await mark(page, category);
  await button(page, 'Continue').click();
  await page.getByTestId('discardTicketBtn').waitFor();
};

/** Fills in the required fields of a ticket about software. */
export const fillTicket = async (page: Page, title: string) => {
  await chooseFor(page, 'Select Category', 'Printer');
  await box(page, 'Title').fill(title);
  await box(page, 'Description').fill('It prints blank pages only');
};

export const box = (page: Page, name: string) =>
  page
    .getByRole('textbox', { name: `${name}*` })
    .filter({ visible: true })
    .last();

export const WELL = 'Orders left within eight minutes, and all of the guests were smiling.';
export const BADLY = 'Two riders waited for their bags, and the freezer seal is still torn.';

/** Writes the notes without which a visit can't end. */
export const noteVisit = async (page: Page) => {
  await onTop(page)('brightSpots').fill(WELL);
  await onTop(page)('setbacksAndChallenges').fill(BADLY);
};

/** Opens the sheet that ends a visit. */
export const openEndOfVisit = async (page: Page) => {
  await button(page, 'End Visit').click();
  await page.getByText('Are you sure you want to end this visit?').waitFor();
};

/** Selects the reason of a rain mode request. */
export const chooseRainReason = async (page: Page, reason: string) => {
  await onTop(page)('reasonBar').click();
  await page.getByRole('radio', { name: reason }).click();
  await button(page, 'Update Reason').click();
};
