// Measures the browser edition against the performance targets.
import { createServer } from 'node:http';
import { type Browser, chromium as driver, type Page } from 'playwright-core';
import { createPages } from '../server/core/page';
import { startServer } from '../server/core/server';
import { chromium } from './chromium';
import { buildEmptyApp } from './emptyApp';
import { buildWeb } from './webBuild';

const PORT = 8280;
const EMPTY_PORT = 8290;
const HOME = `http://localhost:${PORT}/`;
const PAIRS = 15;
const LINE_MANAGER = '10022';
const STORES = 1000;
const MEGABYTES = 5;

const median = (values: number[]) =>
  [...values].sort((a, b) => a - b)[Math.floor(values.length / 2)];

/** A new browser context with an empty cache. */
const newPage = async (browser: Browser) => {
  const context = await browser.newContext({ viewport: { width: 400, height: 860 } });
  // The compiler adds calls of this helper to functions that run in the page.
  await context.addInitScript('globalThis.__name = (it) => it');
  return context.newPage();
};

/** Milliseconds until the element exists. */
const timeUntil = async (browser: Browser, address: string, testId: string) => {
  const page = await newPage(browser);
  // Measured inside the page, because waiting from outside adds a delay.
  await page.addInitScript((id) => {
    new MutationObserver((_, observer) => {
      if (!document.querySelector(`[data-testid="${id}"]`)) return;
      observer.disconnect();
      Object.assign(globalThis, { stands: performance.now() });
    }).observe(document, { childList: true, subtree: true });
  }, testId);
  await page.goto(address);
  const time = await page.waitForFunction(() => (globalThis as { stands?: number }).stands);
  const result = (await time.jsonValue()) as number;
  await page.context().close();
  return result;
};

/** The median ratio of the login's start time to that of an empty app, in alternating pairs. */
const compareStart = async (browser: Browser) => {
  const ratios = [];
  for (let pair = 0; pair < PAIRS; pair++) {
    const empty = await timeUntil(browser, `http://localhost:${EMPTY_PORT}/`, 'ready');
    ratios.push((await timeUntil(browser, HOME, 'loginSubmitID')) / empty);
  }
  return median(ratios);
};

/** A first visit over 3G: when the last font arrives, and the total size. */
const visitFirst = async (browser: Browser) => {
  const page = await newPage(browser);
  const network = await page.context().newCDPSession(page);
  let bytes = 0;
  network.on('Network.loadingFinished', ({ encodedDataLength }) => {
    bytes += encodedDataLength;
  });
  await network.send('Network.enable');
  await network.send('Network.emulateNetworkConditions', {
    offline: false,
    latency: 150,
    downloadThroughput: 1_600_000 / 8,
    uploadThroughput: 750_000 / 8,
  });
  await page.goto(HOME);
  await page.getByTestId('loginSubmitID').waitFor();
  // Files for later are loaded after the first screen.
  for (let seen = -1; seen !== bytes; await page.waitForTimeout(2000)) seen = bytes;
  const fonts = await page.evaluate(() =>
    Math.max(
      ...(performance.getEntriesByType('resource') as PerformanceResourceTiming[])
        .filter(({ name }) => /\.(woff2?|ttf)$/.test(name))
        .map(({ responseEnd }) => responseEnd),
    ),
  );
  await page.context().close();
  return { fonts: fonts / 1000, kilobytes: bytes / 1024 };
};

type Counted = 'redrawn' | 'written';

/** Counts rendered components and bytes written to the storage. */
const countWork = () => {
  interface Fiber {
    tag: number;
    flags: number;
    child: Fiber | null;
    sibling: Fiber | null;
    alternate: Fiber | null;
  }
  const counts: Record<Counted, number> = { redrawn: 0, written: 0 };
  const COMPONENTS = [0, 1, 11, 14, 15];
  const HAS_RUN = 1;
  const count = (fiber: Fiber) => {
    if (COMPONENTS.includes(fiber.tag) && fiber.flags & HAS_RUN) counts.redrawn++;
    if (fiber.child === fiber.alternate?.child) return;
    for (let child = fiber.child; child; child = child.sibling) count(child);
  };
  const { put } = IDBObjectStore.prototype;
  IDBObjectStore.prototype.put = function (value, key) {
    counts.written += value.data?.byteLength ?? 0;
    return put.call(this, value, key);
  };
  Object.assign(globalThis, {
    counts,
    __REACT_DEVTOOLS_GLOBAL_HOOK__: {
      supportsFiber: true,
      inject: () => 1,
      onCommitFiberRoot: (_: number, { current }: { current: Fiber }) => count(current),
      onCommitFiberUnmount: () => {},
    },
  });
};

/** The number of renders or written bytes that an action causes. */
const countAfter = (page: Page, what: Counted, action: object) =>
  page.evaluate(
    async ([name, given]) => {
      const { counts, tavir } = globalThis as unknown as {
        counts: Record<Counted, number>;
        tavir: { dispatch: (action: object) => void };
      };
      const before = counts[name];
      tavir.dispatch(given);
      await new Promise((done) => setTimeout(done, 1500));
      return counts[name] - before;
    },
    [what, action] as const,
  );

/** Dropped frames while scrolling for 90 frames. */
const loseFrames = (page: Page, testId: string) =>
  page.getByTestId(testId).evaluate(async (list) => {
    const frame = () => new Promise<number>((done) => requestAnimationFrame(done));
    let lost = 0;
    let last = await frame();
    for (let moved = 0; moved < 90; moved++) {
      list.scrollTop += 60;
      const now = await frame();
      lost += Math.max(0, Math.round(((now - last) * 60) / 1000) - 1);
      last = now;
    }
    return lost;
  });

const work = async (browser: Browser) => {
  const rows = Array.from({ length: STORES }, (_, index) => ({
    storeId: `KRV${10_000 + index}`,
    storeAddress: `${index} Station Road`,
    channels: ['ZOMATO', 'SWIGGY', 'OADELIVERY', 'OADITA'].map((channelType) => ({
      channelType,
      channelStatus: index % 3 ? 'ACTIVE' : 'INACTIVE',
    })),
  }));
  await fetch(`${HOME}control/rules`, {
    method: 'POST',
    headers: { 'content-type': 'application/json' },
    body: JSON.stringify({ url: 'store/bulk/status', times: 0, body: rows }),
  });

  const page = await newPage(browser);
  await page.addInitScript(countWork);
  await page.goto(HOME);
  await page.getByTestId('splashID').waitFor({ state: 'detached' });
  await page.getByTestId('loginEmployeeID').fill(LINE_MANAGER);
  await page.getByTestId('loginPasswordID').fill('Tavir@123');
  await page.getByTestId('loginSubmitID').click();
  await page.getByTestId('liveStatusBtn').click();
  await page.getByTestId('clusterStore').first().waitFor();
  await page.waitForTimeout(2000);
  const redrawn = await countAfter(page, 'redrawn', {
    type: 'GET_OLO_INSIGHT_STORE_LOADER',
    payload: true,
  });
  const lost = await loseFrames(page, 'clusterTable');

  const large = [{ storeId: 'KRV10000', storeAddress: 'x'.repeat(MEGABYTES * 1024 * 1024) }];
  await countAfter(page, 'written', { type: 'GET_OLO_YOUR_STORES_SUCCESS', payload: large });
  const mark = { type: 'GET_OLO_YOUR_STORES_LOADER', payload: true };
  const forMark = await countAfter(page, 'written', mark);
  const change = { type: 'SET_YOUR_STORE_TAB', payload: 'Fully Offline' };
  const forChange = await countAfter(page, 'written', change);
  await page.context().close();
  return { lost, redrawn, forMark, forChange };
};

const main = async () => {
  await buildWeb();
  const empty = createServer(createPages(EMPTY_PORT, 'Brontal', buildEmptyApp()));
  empty.listen(EMPTY_PORT);
  const stop = await startServer(PORT, 'Brontal');
  const browser = await driver.launch({ executablePath: await chromium() });

  const start = await compareStart(browser);
  const { fonts, kilobytes } = await visitFirst(browser);
  const { lost, redrawn, forMark, forChange } = await work(browser);
  const results: [what: string, value: number, aim: number, unit: string][] = [
    ['login screen against an empty app', start, 1.45, 'times'],
    [`frames of 90 lost in a table of ${STORES} stores`, lost, 3, ''],
    ["parts redrawn by another screen's busy mark", redrawn, 0, ''],
    [`saved for a busy mark beside ${MEGABYTES} MB`, forMark, 0, 'bytes'],
    [`saved for a small change beside ${MEGABYTES} MB`, forChange, 1024, 'bytes'],
    ['fonts there on a first visit over 3G', fonts, 5, 's'],
    ['fetched on a first visit', kilobytes, 700, 'KB'],
  ];
  for (const [what, value, aim, unit] of results) {
    const shown = `${Number(value.toFixed(2))} ${unit}`;
    console.log(`${value <= aim ? ' ' : '✗'} ${what.padEnd(48)}${shown.padEnd(16)}aim ${aim}`);
  }
  process.exitCode = results.every(([, value, aim]) => value <= aim) ? 0 : 1;

  await browser.close();
  await stop();
  empty.close();
};

main();
