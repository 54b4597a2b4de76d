import assert from 'node:assert/strict';
import { mkdirSync } from 'node:fs';
import { test } from 'node:test';
import type { Page } from 'playwright-core';
import { call, errorsOf, openHome, pickStore, server, useBrowser } from './browser';

const STORE = 'KRV91003';
const REPLY = {
  storeId: STORE,
  channels: [{ channelType: 'ZOMATO' }],
  duration: { durationInMins: 45 },
};

/** What a screen is opened with where it can't do without. */
const PARAMS: Record<string, object | string> = {
  StoreSelection: { from: 'home' },
  DateRangeFilterCalendar: { from: 'rainMode' },
  showDocsWrapper: { type: 'PDF', uriPath: 'samples/hygiene guide.pdf' },
  SuccessChangePassword: { screenName: 'ChangePassword' },
  ForceUpgradeScreen: { isForceUpgrade: false, url: 'http://localhost' },
  OLO_STORE_DETAILS: { storeData: { storeId: STORE, storeAddress: 'Salt Lake' } },
  oloModifyStopRequest: { requestId: '40126' },
  oloNewViewRequestDetails: { viewRequestId: '40126' },
  oloNewStopReqSuccess: { data: REPLY },
  OLO_REQUEST_APPROVED_SCREEN: { data: REPLY },
  OLO_ALL_RESUME_CONFIRMATION: { resumeResp: { resumedChannels: [{ channelType: 'ZOMATO' }] } },
};

/** PICTURES=1 saves a picture of each screen to look at. */
const FOLDER = process.env.PICTURES && 'pictures';

/** Something to see in the screen on top: nothing can be pointed at in those below. */
const hasContent = () => {
  const { innerWidth: width, innerHeight: height } = window;
  return [...document.querySelectorAll('img, input, svg, [dir="auto"]')].some((element) => {
    const { x, y, width: w, height: h } = element.getBoundingClientRect();
    const [cx, cy] = [x + w / 2, y + h / 2];
    if (!w || !h || cx < 0 || cy < 0 || cx > width || cy > height) return false;
    return document.elementsFromPoint(cx, cy).some((there) => element.contains(there));
  });
};

interface Tour {
  params?: typeof PARAMS;
  /** Screens may tell that they can't be drawn. */
  mayFail?: boolean;
  /** Time for the answers to come. */
  stay?: number;
}

/** Opens every screen from the home; gives what was wrong. */
const visitAll = async (page: Page, { params = PARAMS, mayFail = false, stay = 80 }: Tour = {}) => {
  const wrong: string[] = [];
  let reason = '';
  page.removeAllListeners('console').on('console', (message) => {
    if (message.text().includes('Error')) reason = message.text().split('\n')[0];
  });
  const givesUp = page.locator('[data-testid=guard]:not([aria-hidden=true] *)');
  const routes = await call(page, 'routes');
  assert.ok(routes.includes('Home2'));
  for (const route of routes) {
    await call(page, 'navigate', 'Home2');
    await call(page, 'navigate', route, params[route]);
    await page.waitForTimeout(stay);
    if (FOLDER) await page.screenshot({ path: `${FOLDER}/${route}.png` });
    const isShown = page.waitForFunction(hasContent, undefined, { timeout: 3000 });
    await isShown.catch(() => wrong.push(`${route} is blank`));
    if (!mayFail && (await givesUp.count())) wrong.push(`${route}: ${reason}`);
    const errors = errorsOf(page).splice(0);
    wrong.push(...errors.map((error) => `${route}: ${error}`));
  }
  await call(page, 'navigate', 'Home2');
  return wrong;
};

const open = async (store?: string) => {
  await server.reset();
  const page = await openHome('10022');
  await page.getByTestId('splashID').waitFor({ state: 'detached' });
  if (store) await pickStore(page, store);
  return page;
};

useBrowser();

test('every screen opens, also without its parameters', async () => {
  if (FOLDER) mkdirSync(FOLDER, { recursive: true });
  const page = await open(STORE);
  assert.deepEqual(await visitAll(page, { params: {}, mayFail: true }), []);
  assert.deepEqual(await visitAll(page, { stay: 300 }), []);
});

const TURNS = 3;

for (const [how, store] of [
  ['null', STORE],
  ['missing', undefined],
  // Screens needn't make sense of that, but they say so and leave the others alone.
  ['type', STORE],
] as const) {
  test(`no answer takes the app down: fields are wrong by ${how}`, async () => {
    const page = await open(store);
    const wrong: string[] = [];
    for (let turn = 0; turn < TURNS; turn += 1) {
      await server.reset();
      await server.rule({ url: '', times: 0, spoil: { how, turn, turns: TURNS } });
      wrong.push(...(await visitAll(page, { mayFail: how === 'type' })));
      await page.getByTestId('homeSettings').click();
      await page.getByText('Reset Password').waitFor();
    }
    await server.reset();
    await page.reload();
    await page.getByTestId('homeBottomBar').waitFor();
    wrong.push(...(await visitAll(page)));
    assert.deepEqual([...new Set(wrong)], []);
  });
}
