import { mkdtempSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { after, afterEach, before, beforeEach, type TestContext } from 'node:test';
import { type Browser, type BrowserContext, chromium as driver, type Page } from 'playwright-core';
import { startServer } from '../server/core/server';
import { chromium } from '../tools/chromium';

// Test files run in parallel, and each server needs four ports.
const PORT = Number(process.env.JOURNEY_PORT) || 12_000 + ((process.pid * 4) % 8_000);
const HOME = `http://localhost:${PORT}`;

const control = async (path: string, body?: object) => {
  const response = await fetch(`${HOME}/control/${path}`, {
    method: body ? 'POST' : 'GET',
    headers: { 'content-type': 'application/json' },
    body: body && JSON.stringify(body),
  });
  return response.headers.get('content-type')?.includes('json') ? response.json() : undefined;
};

export interface Received {
  at: string;
  service: 'auth' | 'adapter' | 'gateway';
  method: string;
  url: string;
  headers: Record<string, string>;
  // biome-ignore lint/suspicious/noExplicitAny: bodies are as the app sent them
  body: any;
}

export const server = {
  reset: (now?: string) => control('reset', { now }),
  /** Advances the server's clock. */
  skip: (minutes: number) => control('skip', { minutes }),
  requests: (): Promise<Received[]> => control('requests'),
  /** The bodies of the requests whose address contains this text. */
  bodies: async (part: string) =>
    (await server.requests()).filter(({ url }) => url.includes(part)).map(({ body }) => body),
  rule: (rule: object) => control('rules', rule),
  /** Answers like this whatever the app asks besides what its screens need. */
  strict: (rule: object) => control('strict', rule),
  expireTokens: (options: { refresh?: boolean } = {}) => control('expire', options),
  /** Makes switching channels take no time. */
  switchAtOnce: () => control('olo', { processingMs: 0 }),
};

/** For files that are split into several runs: the entries of the current run. */
export const ownPart = <Entry>(all: Entry[]) => {
  const [part, parts] = (process.env.JOURNEY_PART || '1/1').split('/').map(Number);
  return all.filter((_, place) => place % parts === part - 1);
};

let browser: Browser | undefined;
let stopServer: (() => void) | undefined;

interface Phone {
  context: BrowserContext;
  /** An empty page of the app's origin. It keeps the process alive, which has compiled the app's code. */
  keeper: Page;
}
let phones: Phone[] = [];
let unused: Phone[] = [];

const open = async () => {
  stopServer ??= await startServer(PORT, 'Brontal');
  if (browser?.isConnected()) return;
  browser = await driver.launch({
    executablePath: await chromium(),
    args: [
      // Pages live too briefly to profit from optimized code: a tenth less processor time.
      '--js-flags=--no-opt --no-maglev',
      // One process for each context.
      '--renderer-process-limit=1',
      '--disable-background-networking',
      '--disable-component-update',
      '--disable-sync',
      '--use-fake-device-for-media-stream',
      '--use-fake-ui-for-media-stream',
    ],
  });
};

const close = () => {
  browser?.close();
  unused = [];
  stopServer?.();
  browser = undefined;
  stopServer = undefined;
};
let closing: NodeJS.Timeout | undefined;

const newPhone = async (): Promise<Phone> => {
  if (!browser) throw new Error('The test file calls no useBrowser');
  const context = await browser.newContext({
    viewport: { width: 400, height: 860 },
    hasTouch: true,
    reducedMotion: 'reduce',
    serviceWorkers: 'block',
  });
  await context.addInitScript(prepare, HASTE);
  context.setDefaultTimeout(60_000);
  context.on('weberror', (event) => {
    const page = event.page();
    if (page) errorsOf(page).push(String(event.error()));
  });
  const keeper = await context.newPage();
  await keeper.goto(`${HOME}/control/requests`);
  return { context, keeper };
};

const hasFakeClock = (page: Page) => page.evaluate(() => '__pwClock' in globalThis);

/** Returns whether the phone is like a new one. A fake clock can't be removed. */
const empty = async ({ context, keeper }: Phone) => {
  const pages = context.pages().filter((page) => page !== keeper);
  if ((await Promise.all(pages.map(hasFakeClock))).includes(true)) return false;
  await Promise.all(pages.map((page) => page.close()));
  await Promise.all([
    context.unrouteAll(),
    context.clearPermissions(),
    context.setOffline(false),
    keeper.evaluate(async () => {
      localStorage.clear();
      for (const name of await caches.keys()) await caches.delete(name);
      for (const { name } of await indexedDB.databases()) indexedDB.deleteDatabase(name as string);
    }),
  ]);
  return true;
};

/** Keeps a phone for the next test, unless it has crashed or can't be emptied. */
const putBack = async (phone: Phone) => {
  if (await empty(phone).catch(() => false)) unused.push(phone);
  else await phone.context.close();
};

const hasFailed = (test: object): test is TestContext => 'passed' in test && !test.passed;

/** What the phones of a failed test show, for whoever looks for the cause. */
const photograph = async (test: TestContext) => {
  const pages = phones.flatMap(({ context, keeper }) =>
    context.pages().filter((page) => page !== keeper),
  );
  for (const [place, page] of pages.entries()) {
    const path = `dist/failed/${test.name.replace(/\W+/g, '-')}-${place + 1}.png`;
    await page.screenshot({ path, timeout: 10_000 }).then(
      () => test.diagnostic(`A phone shows ${path}`),
      () => test.diagnostic('A phone has crashed'),
    );
  }
};

/** Provides a browser and a server for the tests of a file. Each test finds the server as new. */
export const useBrowser = () => {
  before(() => {
    clearTimeout(closing);
    return open();
  });
  beforeEach(() => server.reset());
  // Closes the pages: the home's animations would go on and slow down the others.
  afterEach(async (test) => {
    if (hasFailed(test)) await photograph(test);
    const used = phones;
    phones = [];
    await Promise.all(used.map(putBack));
  });
  // The next file of the same process uses them, too.
  after(() => {
    closing = setTimeout(close, 1000);
  });
};

/** Saves journeys time: Playwright repeats a tap that doesn't get through half a second later. */
const HASTE = `
  /* The splash covers the first screen for three seconds. */
  [data-testid=splashID] { visibility: hidden; pointer-events: none }
  /* Pulses need a twentieth of a core for each phone. */
  :root { --pulse-halo: none }
  /* Sheets are in their place at once. */
  [style*=translateY] { transform: none !important }
  /* Taps are ignored for 100 instead of 300 ms after a screen has opened. */
  [data-testid=tapShield] { animation: lower 100ms step-end forwards }
  @keyframes lower { to { pointer-events: none } }`;

/** Makes pages faster and equal in all browsers. */
const prepare = (haste: string) => {
  addEventListener('DOMContentLoaded', () => {
    const style = document.createElement('style');
    style.textContent = haste;
    document.head.append(style);
  });
  // The headless shell doesn't dispatch this event.
  const { connection } = navigator as unknown as { connection: EventTarget };
  for (const event of ['offline', 'online']) {
    addEventListener(event, () => connection.dispatchEvent(new Event('change')));
  }
};

const errors = new WeakMap<Page, string[]>();

/** Uncaught errors of the page. */
export const errorsOf = (page: Page) => {
  const found = errors.get(page) ?? [];
  errors.set(page, found);
  return found;
};

/** Opens the app in a new browser context, which shares only the server with the others. */
export const openPhone = async (query = ''): Promise<Page> => {
  const phone = unused.pop() ?? (await newPhone());
  phones.push(phone);
  const page = await phone.context.newPage();
  await page.goto(`${HOME}/${query}`);
  return page;
};

export const PASSWORD = 'Tavir@123';

export const signIn = async (page: Page, employeeId: string, password = PASSWORD) => {
  await page.getByTestId('loginEmployeeID').fill(employeeId);
  await page.getByTestId('loginPasswordID').fill(password);
  // The button may still be covered by the splash.
  await page.getByTestId('loginPasswordID').press('Enter');
};

/** Signs in on a new phone and waits for the home. */
export const openHome = async (employeeId: string, query = '') => {
  const page = await openPhone(query);
  await signIn(page, employeeId);
  await page.getByTestId('homeBottomBar').waitFor();
  // Taps right after a new screen has opened are ignored.
  await page.waitForTimeout(300);
  return page;
};

/** Selects a store on the home screen. */
export const pickStore = async (page: Page, store: string) => {
  await page.getByTestId('homeStore').click();
  await page.getByRole('radio').filter({ hasText: store }).click();
  await page.getByTestId('homeStore').getByText(store).waitFor();
};

/** The element on the screen on top. Screens below stay in the page. */
export const onTop = (page: Page) => (testID: string) =>
  page.getByTestId(testID).filter({ visible: true }).last();

export const button = (page: Page, text: string) =>
  page.getByRole('button', { name: text, exact: true }).filter({ visible: true }).last();

/** A selection field on the screen on top, by its label. */
export const field = (page: Page, name: string) =>
  page
    .getByRole('button', { name: new RegExp(`^${name}, `) })
    .filter({ visible: true })
    .last();

/** Opens a selection field and selects an entry. */
export const choose = async (page: Page, testID: string, choice: string) => {
  await onTop(page)(testID).click();
  await page.getByRole('radio', { name: choice, exact: true }).last().click();
};

const FILES = new URL('../server/files/', import.meta.url).pathname;
const NEW_FILES = mkdtempSync(join(tmpdir(), 'journey-'));
process.on('exit', () => rmSync(NEW_FILES, { recursive: true }));
type NewFile = { name: string; content: Buffer };
/** Attaches a file: a sample of the server by its name, or new content. */
export const attach = async (page: Page, file: string | NewFile) => {
  await onTop(page)('addAttachment').click();
  const chooser = page.waitForEvent('filechooser');
  await button(page, 'Files').click();
  let path = FILES + file;
  if (typeof file !== 'string') {
    // Passing large files by path is much faster.
    path = join(NEW_FILES, file.name);
    writeFileSync(path, file.content);
  }
  await (await chooser).setFiles(path);
};

/** Closes the result sheet and returns its text. */
export const finish = async (page: Page) => {
  const text = await onTop(page)('outcomeText').innerText();
  const about = await onTop(page)('requestHeader').innerText();
  await onTop(page)('okayBtn').click();
  await page.getByTestId('outcomeText').waitFor({ state: 'detached' });
  return `${about} ${text}`.replace(/\s+/g, ' ');
};

/** Delays the page's next request to this address. Returns a function that lets it continue. */
export const hold = async (page: Page, url: RegExp) => {
  let letGo = () => {};
  const held = new Promise<void>((resolve) => {
    letGo = resolve;
  });
  await page.route(url, (request) => held.then(() => request.continue()), { times: 1 });
  return letGo;
};

/** Puts the app into the background and back. */
export const leaveAndReturn = (page: Page) =>
  page.evaluate(() => {
    for (const value of ['hidden', 'visible']) {
      Object.defineProperty(document, 'visibilityState', { value, configurable: true });
      document.dispatchEvent(new Event('visibilitychange'));
    }
  });

/** Kills the page without any event, and starts the app again. `first` runs in the new page. */
export const killAndStart = async (page: Page, first?: () => void) => {
  const [address, context] = [page.url(), page.context()];
  const killed = page.waitForEvent('crash');
  page.goto('chrome://crash').catch(() => {});
  await killed;
  // The pages of a phone share a process.
  await Promise.all(context.pages().map((crashed) => crashed.close()));
  await context.setOffline(false);
  const next = await context.newPage();
  if (first) await next.addInitScript(first);
  await next.goto(address);
  return next;
};

interface Handles {
  navigate: (route: string, params?: object | string) => void;
  dispatch: (action: object) => void;
  // biome-ignore lint/suspicious/noExplicitAny: the whole state
  getState: () => any;
  push: (message: object, how: 'foreground' | 'tapped' | 'opening') => void;
  events: () => { name: string; params?: object }[];
  routes: () => string[];
}

/** Calls one of the page's test handles. */
export const call = <Name extends keyof Handles>(
  page: Page,
  name: Name,
  ...args: Parameters<Handles[Name]>
): Promise<ReturnType<Handles[Name]>> =>
  page.evaluate(
    ([handle, given]) =>
      // biome-ignore lint/suspicious/noExplicitAny: the page's own handles
      (globalThis as any).tavir[handle](...given),
    [name, args] as const,
  );
