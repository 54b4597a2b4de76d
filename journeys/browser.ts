import { after, before } from 'node:test';
import { type Browser, type BrowserContext, chromium, type Page } from 'playwright-core';
import { startServer } from '../server/core/server';

/** Apart from the port of `npm start`, so that both can run. */
const PORT = Number(process.env.JOURNEY_PORT ?? 8180);
export const HOME = `http://localhost:${PORT}`;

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
  requests: (): Promise<Received[]> => control('requests'),
  rule: (rule: object) => control('rules', rule),
  expireTokens: (options: { refresh?: boolean } = {}) => control('expire', options),
};

let browser: Browser;
const contexts: BrowserContext[] = [];

/** One server and one browser for the journeys of a file. */
export const useBrowser = () => {
  let stop: () => unknown;
  before(async () => {
    stop = await startServer(PORT, 'Brontal');
    browser = await chromium.launch({
      executablePath: process.env.CHROMIUM,
      args: ['--disable-background-networking', '--disable-component-update', '--disable-sync'],
    });
  });
  after(async () => {
    await browser.close();
    await stop();
  });
};

/** A phone of its own: another one shares nothing with it but the servers. */
export const openPhone = async (query = ''): Promise<Page> => {
  const context = await browser.newContext({
    viewport: { width: 400, height: 860 },
    hasTouch: true,
    serviceWorkers: 'block',
  });
  contexts.push(context);
  const page = await context.newPage();
  page.setDefaultTimeout(10_000);
  const errors: string[] = [];
  page.on('pageerror', (error) => errors.push(String(error)));
  Object.assign(page, { errors });
  await page.goto(`${HOME}/${query}`);
  return page;
};

/** Errors that the page let out. */
export const errorsOf = (page: Page) => (page as unknown as { errors: string[] }).errors;

/** Signs in by the login screen, and waits until the home stands. */
export const signInAs = async (page: Page, employeeId: string, password = 'Tavir@123') => {
  await page.getByTestId('loginEmployeeID').fill(employeeId);
  await page.getByTestId('loginPasswordID').fill(password);
  await page.getByTestId('loginPasswordID').press('Enter');
  await page.getByTestId('loginPasswordID').waitFor({ state: 'detached' });
};
