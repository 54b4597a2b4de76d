// Compares this app with an empty one of the same framework, in one run in Chromium: how soon the
// first screens stand, what is loaded until then, and what a small change writes when there is much
// to keep.
import { execFileSync } from 'node:child_process';
import { cpSync, mkdirSync, readFileSync, rmSync, symlinkSync, writeFileSync } from 'node:fs';
import { createServer } from 'node:http';
import { extname, resolve } from 'node:path';
import { type BrowserContext, chromium as driver, type Page } from 'playwright-core';
import { startServer } from '../server/core/server';
import { chromium } from './chromium';
import { buildWeb } from './webBuild';

const PORT = 8280;
const EMPTY_PORT = 8290;
const RUNS = 5;

/** An app that shows one word. */
const buildEmpty = () => {
  const folder = resolve('dist/empty');
  rmSync(folder, { recursive: true, force: true });
  mkdirSync(folder, { recursive: true });
  for (const file of ['babel.config.js', 'public'])
    cpSync(file, `${folder}/${file}`, { recursive: true });
  symlinkSync(resolve('node_modules'), `${folder}/node_modules`);
  writeFileSync(`${folder}/package.json`, '{"name":"empty","main":"index.js"}');
  writeFileSync(
    `${folder}/app.json`,
    '{"expo":{"name":"Empty","slug":"empty","web":{"output":"single"}}}',
  );
  writeFileSync(
    `${folder}/index.js`,
    `import { registerRootComponent } from 'expo';
import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { Text } from 'react-native';
const Stack = createNativeStackNavigator();
const Home = () => <Text testID="ready">Ready</Text>;
registerRootComponent(() => (
  <NavigationContainer><Stack.Navigator><Stack.Screen name="Home" component={Home} /></Stack.Navigator></NavigationContainer>
));`,
  );
  execFileSync('npx', ['expo', 'export', '-p', 'web', '--output-dir', 'web'], {
    cwd: folder,
    stdio: 'ignore',
    env: { ...process.env, EXPO_OFFLINE: '1' },
  });
  return `${folder}/web`;
};

const serve = (folder: string) =>
  createServer((request, response) => {
    const path = (request.url ?? '/').split('?')[0];
    const file = extname(path) ? path : '/index.html';
    try {
      const type = extname(file) === '.js' ? 'text/javascript' : 'text/html';
      response.writeHead(200, { 'content-type': type }).end(readFileSync(folder + file));
    } catch {
      response.writeHead(404).end();
    }
  }).listen(EMPTY_PORT);

/** Milliseconds until the element stands in the page, and the script bytes loaded until then. */
const measure = async (page: Page, address: string, testId: string) => {
  // The page itself looks at the clock: news of it takes a while to come out.
  await page.addInitScript((id) => {
    new MutationObserver((_, observer) => {
      if (!document.querySelector(`[data-testid="${id}"]`)) return;
      observer.disconnect();
      const files = performance.getEntriesByType('resource') as PerformanceResourceTiming[];
      const bytes = files
        .filter(({ name }) => name.endsWith('.js'))
        .reduce((sum, { decodedBodySize }) => sum + decodedBodySize, 0);
      Object.assign(globalThis, { stands: { time: performance.now(), bytes } });
    }).observe(document, { childList: true, subtree: true });
  }, testId);
  await page.goto(address);
  const stands = await page.waitForFunction(
    () => (globalThis as unknown as { stands?: { time: number; bytes: number } }).stands,
  );
  return (await stands.jsonValue()) as { time: number; bytes: number };
};

const median = (values: number[]) =>
  [...values].sort((a, b) => a - b)[Math.floor(values.length / 2)];

const repeat = async (open: () => Promise<BrowserContext>, address: string, testId: string) => {
  const results = [];
  for (let run = 0; run < RUNS; run++) {
    const context = await open();
    results.push(await measure(await context.newPage(), address, testId));
    await context.close();
  }
  return { time: median(results.map(({ time }) => time)), bytes: results[0].bytes };
};

const signIn = async (page: Page) => {
  await page.getByTestId('splashID').waitFor({ state: 'detached' });
  await page.getByTestId('loginEmployeeID').fill('10010');
  await page.getByTestId('loginPasswordID').fill('Tavir@123');
  await page.getByTestId('loginSubmitID').click();
  await page.getByTestId('homeBottomBar').waitFor();
};

/** Bytes that the storage writes for one small change while 50 MB of photos lie in the state. */
const measureWrites = async (page: Page) => {
  await page.evaluate(() => {
    const { prototype } = IDBObjectStore;
    const { put } = prototype;
    Object.assign(globalThis, { written: 0 });
    prototype.put = function (value, key) {
      const data = (value as { data?: ArrayBuffer }).data;
      Object.assign(globalThis, {
        written: (globalThis as unknown as { written: number }).written + (data?.byteLength ?? 0),
      });
      return put.call(this, value, key);
    };
  });
  const writtenBy = (action: object, wait: number) =>
    page.evaluate(
      async ([given, pause]) => {
        const all = globalThis as unknown as {
          written: number;
          tavir: { dispatch: (action: unknown) => void };
        };
        all.written = 0;
        all.tavir.dispatch(given);
        await new Promise((done) => setTimeout(done, pause as number));
        return all.written;
      },
      [action, wait] as const,
    );
  const photos = await page.evaluate(async () => {
    const all = globalThis as unknown as {
      written: number;
      tavir: { dispatch: (action: unknown) => void };
    };
    all.written = 0;
    const image = 'x'.repeat(50 * 1024 * 1024);
    all.tavir.dispatch({
      type: 'SET_EMPLOYEE_MOBILE_IDS',
      data: { employeeId: '', mobileNumber: '', images: [image] },
    });
    await new Promise((done) => setTimeout(done, 5000));
    return all.written;
  });
  return { photos, change: await writtenBy({ type: 'SET_NETWORK_STATUS', payload: false }, 2000) };
};

const main = async () => {
  buildWeb();
  const empty = serve(buildEmpty());
  const stop = await startServer(PORT, 'Brontal');
  const browser = await driver.launch({ executablePath: chromium() });
  const newPhone = () => browser.newContext({ viewport: { width: 400, height: 860 } });

  const emptyApp = await repeat(newPhone, `http://localhost:${EMPTY_PORT}/`, 'ready');
  const login = await repeat(newPhone, `http://localhost:${PORT}/`, 'loginSubmitID');

  const phone = await newPhone();
  const page = await phone.newPage();
  await page.goto(`http://localhost:${PORT}/`);
  await signIn(page);
  await page.waitForTimeout(1000);
  const homes = [];
  for (let run = 0; run < RUNS; run++) {
    const tab = await phone.newPage();
    homes.push((await measure(tab, `http://localhost:${PORT}/`, 'homeBottomBar')).time);
    await tab.close();
  }
  const writes = await measureWrites(page);

  const ratio = (time: number) => `${(time / emptyApp.time).toFixed(2)} times the empty app`;
  const megabytes = (bytes: number) => `${(bytes / 1024 / 1024).toFixed(2)} MB`;
  console.log(`empty app stands after            ${Math.round(emptyApp.time)} ms`);
  console.log(
    `login stands after                ${Math.round(login.time)} ms, ${ratio(login.time)}`,
  );
  console.log(
    `home stands, saved session, after ${Math.round(median(homes))} ms, ${ratio(median(homes))}`,
  );
  console.log(
    `scripts: empty app ${megabytes(emptyApp.bytes)}, this app ${megabytes(login.bytes)}`,
  );
  console.log(`saving 50 MB of photos writes     ${megabytes(writes.photos)}`);
  console.log(`a small change then writes        ${writes.change} bytes`);

  await browser.close();
  await stop();
  empty.close();
};

main();
