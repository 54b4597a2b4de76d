import assert from 'node:assert/strict';
import { mkdirSync } from 'node:fs';
import { test } from 'node:test';
import type { Page } from 'playwright-core';
import { call, errorsOf, openHome, pickStore, useBrowser } from './browser';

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
  ForceUpgradeScreen: { isForceUpgrade: true, url: 'http://localhost' },
  OLO_STORE_DETAILS: { storeData: { storeId: STORE, storeAddress: 'Salt Lake' } },
  oloModifyStopRequest: { requestId: '40126' },
  oloNewViewRequestDetails: { viewRequestId: '40126' },
  oloNewStopReqSuccess: { data: REPLY },
  OLO_REQUEST_APPROVED_SCREEN: { data: REPLY },
  OLO_ALL_RESUME_CONFIRMATION: { resumeResp: { resumedChannels: [{ channelType: 'ZOMATO' }] } },
};

/** PICTURES=1 saves a picture of each screen to look at. */
const FOLDER = process.env.PICTURES && 'pictures';

/** Something to see in the screen on top. */
const hasContent = (page: Page) =>
  page.evaluate(() => {
    const { innerWidth: width, innerHeight: height } = window;
    return [...document.querySelectorAll('img, input, svg, [dir="auto"]')].some((element) => {
      const { x, y, width: w, height: h } = element.getBoundingClientRect();
      const [cx, cy] = [x + w / 2, y + h / 2];
      if (!w || !h || cx < 0 || cy < 0 || cx > width || cy > height) return false;
      const top = document.elementFromPoint(cx, cy);
      return Boolean(top && (element.contains(top) || top.contains(element)));
    });
  });

useBrowser();

test('every screen opens, without an error and not blank', async () => {
  const page = await openHome('10022');
  await page.getByTestId('splashID').waitFor({ state: 'detached' });
  await pickStore(page, STORE);
  if (FOLDER) mkdirSync(FOLDER, { recursive: true });
  const routes = await call(page, 'routes');
  assert.ok(routes.includes('Home2'));
  const failed: string[] = [];
  for (const route of routes) {
    await call(page, 'navigate', 'Home2');
    await call(page, 'navigate', route, PARAMS[route]);
    await page.waitForTimeout(500);
    if (FOLDER) await page.screenshot({ path: `${FOLDER}/${route}.png` });
    if (!(await hasContent(page))) failed.push(`${route} is blank`);
    failed.push(
      ...errorsOf(page)
        .splice(0)
        .map((error) => `${route}: ${error}`),
    );
  }
  assert.deepEqual(failed, []);
});
