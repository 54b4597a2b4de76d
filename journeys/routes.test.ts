import assert from 'node:assert/strict';
import { mkdirSync } from 'node:fs';
import { test } from 'node:test';
import type { Page } from 'playwright-core';
import { errorsOf, openPhone, signInAs, useBrowser } from './browser';

/** What a screen is opened with where it can't do without. */
const PARAMS: Record<string, object | string> = {};

/** PICTURES=1 saves a picture of each screen to look at. */
const FOLDER = process.env.PICTURES && 'pictures';

/** Something to see in the screen on top. */
const hasContent = (page: Page) =>
  page.evaluate(() => {
    const { innerWidth: width, innerHeight: height } = window;
    const isSeen = (element: Element) => {
      const { x, y, width: w, height: h } = element.getBoundingClientRect();
      const [cx, cy] = [x + w / 2, y + h / 2];
      if (!w || !h || cx < 0 || cy < 0 || cx > width || cy > height) return false;
      const top = document.elementFromPoint(cx, cy);
      return Boolean(top && (element.contains(top) || top.contains(element)));
    };
    return [...document.querySelectorAll('img, input, svg, [dir="auto"]')].some(isSeen);
  });

useBrowser();

test('every screen opens, without an error and not blank', async () => {
  const page = await openPhone();
  await signInAs(page, '10020');
  if (FOLDER) mkdirSync(FOLDER, { recursive: true });
  const routes: string[] = await page.evaluate('tavir.routes()');
  assert.ok(routes.includes('Home2'));
  const failed: string[] = [];
  for (const route of routes) {
    await page.evaluate(
      ([name, params]) => {
        const { tavir } = globalThis as unknown as {
          tavir: { navigate: (route: unknown, params: unknown) => void };
        };
        tavir.navigate('Home2', undefined);
        tavir.navigate(name, params);
      },
      [route, PARAMS[route]] as const,
    );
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
