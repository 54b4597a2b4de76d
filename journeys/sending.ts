import type { Page } from 'playwright-core';
import { button, field, onTop, openHome } from './browser';

/** A minute must not end between the choice of a due time and the sending. */
export const MORNING = new Date('2026-03-11T09:15:30');

export const openInTheMorning = async (employeeId: string) => {
  const page = await openHome(employeeId);
  await page.clock.setFixedTime(MORNING);
  return page;
};

/** Fills the task form on top as far as it must be. */
export const fillTask = async (page: Page, title: string) => {
  const get = onTop(page);
  await get('taskTitle').fill(title);
  await get('taskNotes').fill('Please send a photo');
  await field(page, 'Category').click();
  await page.getByRole('radio', { name: 'Maintenance' }).click();
  await field(page, 'Due Time').click();
  await get('applyButton').click();
};

/** Of a list that recipients are ticked in. */
export const row = (page: Page, name: string) =>
  page.getByRole('checkbox', { name }).filter({ visible: true }).last();
export const apply = (page: Page) => button(page, 'Apply Selection').click();
