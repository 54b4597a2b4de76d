import assert from 'node:assert/strict';
import { mkdirSync } from 'node:fs';
import type { Page } from 'playwright-core';
import { call, errorsOf, openHome, pickStore } from './browser';
import { PARAMS } from './params';

export const SMALL = { width: 320, height: 568 };

/** The height of Android's three buttons, which apps draw under. */
const BAR = 48;

/** PICTURES=1 saves a picture of each screen to look at. */
const FOLDER = process.env.PICTURES && 'pictures';
if (FOLDER) mkdirSync(FOLDER, { recursive: true });

/** Whether the screen on top shows anything. The screens below don't react to the pointer. */
const hasContent = () => {
  const { innerWidth: width, innerHeight: height } = window;
  // The last match belongs to the screen on top.
  const elements = [...document.querySelectorAll('img, input, svg, [dir="auto"]')].reverse();
  return elements.some((element) => {
    const { x, y, width: w, height: h } = element.getBoundingClientRect();
    const [cx, cy] = [x + w / 2, y + h / 2];
    if (!w || !h || cx < 0 || cy < 0 || cx > width || cy > height) return false;
    return document.elementsFromPoint(cx, cy).some((there) => element.contains(there));
  });
};

/** Texts made of values that the server has left out. */
const getGaps = () =>
  [...document.querySelectorAll('[dir="auto"], [aria-label]')]
    .filter((element) => !element.closest('[aria-hidden=true]'))
    .flatMap((element) => [element.textContent ?? '', element.ariaLabel ?? ''])
    .filter((text) => /\b(undefined|null|NaN|Infinity)\b|\[object|invalid date/i.test(text));

/** Cut-off texts, buttons that can't be scrolled into view, and lists that hold the page. */
const getMisfits = (bar: number) => {
  const misfits: string[] = [];
  for (const text of document.querySelectorAll('[dir="auto"]')) {
    const isShown = text.textContent && text.getClientRects().length;
    if (isShown && Number.parseFloat(getComputedStyle(text).fontSize) < 11) {
      misfits.push(`"${text.textContent}" is too small`);
    }
  }
  for (const button of document.querySelectorAll('[role="button"]')) {
    const { top, bottom } = button.getBoundingClientRect();
    let box = button.parentElement;
    while (box && !/auto|scroll/.test(getComputedStyle(box).overflowY)) box = box.parentElement;
    const scrolls = box && box.scrollHeight > box.clientHeight;
    if (top < innerHeight && bottom > innerHeight - bar + 1 && !scrolls) {
      misfits.push(`"${button.ariaLabel ?? button.textContent}" lies below the edge`);
    }
  }
  const scrolling = [...document.querySelectorAll('*')].filter(
    (box) =>
      box.scrollHeight > box.clientHeight + 1 &&
      /auto|scroll/.test(getComputedStyle(box).overflowY),
  );
  for (const box of scrolling) {
    if (scrolling.some((page) => page !== box && page.contains(box))) {
      misfits.push(`"${box.textContent?.slice(0, 40)}" scrolls inside a page that scrolls`);
    }
  }
  return misfits;
};

interface Tour {
  params?: typeof PARAMS;
  /** Accepts error messages. */
  mayFail?: boolean;
  /** Time for the answers to arrive, in milliseconds. */
  stay?: number;
  /** Checks that texts and buttons fit the screen. */
  mustFit?: boolean;
  /** Selects the screens to open; all by default. */
  choose?: (route: string, place: number) => boolean;
}

/** All screens are opened above this one, because the home would reload its data in between. */
const BASE = 'Setting';

/** Opens screens and returns the problems. */
const visit = async (
  page: Page,
  routes: string[],
  { params = PARAMS, mayFail = false, stay = 80, mustFit = false }: Tour,
) => {
  const wrong: string[] = [];
  const givesUp = page.locator('[data-testid=guard]:not([aria-hidden=true] *)');
  let reason = '';
  if (mustFit) {
    const content = `[style*=safe-area-inset-bottom] { padding-bottom: ${BAR}px !important }`;
    await page.addStyleTag({ content });
  }
  page.removeAllListeners('console').on('console', (message) => {
    if (message.text().includes('Error')) reason = message.text().split('\n')[0];
  });
  for (const route of routes) {
    await call(page, 'navigate', BASE);
    await call(page, 'navigate', route, params[route]);
    await page.waitForTimeout(stay);
    if (FOLDER) await page.screenshot({ path: `${FOLDER}/${route}.png` });
    await page.waitForFunction(hasContent).catch(() => wrong.push(`${route} is blank`));
    if (!mayFail && (await givesUp.count())) wrong.push(`${route} gives up: ${reason}`);
    if (!mayFail) {
      const gaps = await page.evaluate(getGaps);
      wrong.push(...new Set(gaps.map((text) => `${route} says "${text.slice(0, 80)}"`)));
    }
    let misfits = mustFit ? await page.evaluate(getMisfits, BAR) : [];
    if (misfits.length) {
      // The sheet may still be sliding in.
      await page.waitForTimeout(1000);
      misfits = await page.evaluate(getMisfits, BAR);
    }
    const errors = [...errorsOf(page).splice(0), ...misfits];
    wrong.push(...errors.map((error) => `${route}: ${error}`));
  }
  await call(page, 'navigate', 'Home2');
  return wrong;
};

export const close = (phones: Page[]) => Promise.all(phones.map((page) => page.context().close()));

/** Distributes the screens among several pages. */
export const visitAll = async (phones: Page[], tour: Tour = {}) => {
  const all = await call(phones[0], 'routes');
  assert.ok(all.includes('Home2'));
  const routes = all.filter(tour.choose ?? (() => true));
  const shareOf = (phone: number) => routes.filter((_, place) => place % phones.length === phone);
  const wrong = await Promise.all(phones.map((page, phone) => visit(page, shareOf(phone), tour)));
  return wrong.flat();
};

export const openPhones = async (store?: string) => {
  const open = async () => {
    const page = await openHome('10022');
    await page.getByTestId('splashID').waitFor({ state: 'detached' });
    if (store) await pickStore(page, store);
    return page;
  };
  return Promise.all([open(), open(), open(), open()]);
};
