import { execFile } from 'node:child_process';
import { existsSync } from 'node:fs';
import { delimiter, join } from 'node:path';
import { promisify } from 'node:util';
import { chromium as driver } from 'playwright-core';

// In order of preference: the headless shell needs half the processor time.
const NAMES = [
  'chromium-headless-shell',
  'chromium',
  'chromium-browser',
  'google-chrome',
  'google-chrome-stable',
  'chrome',
];
const FOLDERS = (process.env.PATH ?? '').split(delimiter);
const PLACES = [
  ...NAMES.flatMap((name) => FOLDERS.map((folder: string) => join(folder, name))),
  '/Applications/Google Chrome.app/Contents/MacOS/Google Chrome',
  '/Applications/Chromium.app/Contents/MacOS/Chromium',
];

const find = () => PLACES.find((path) => existsSync(path));

const run = promisify(execFile);

const apt = (...args: string[]) =>
  run('apt-get', args).then(
    () => true,
    () => false,
  );

/** Returns the path of a Chromium. Installs one if necessary. */
export const chromium = async (): Promise<string> => {
  const found = find();
  if (found) return found;
  console.log('Installing Chromium …');
  if (process.getuid?.() === 0 && (await apt('update'))) {
    const install = (name: string) =>
      apt('install', '-y', '--no-install-recommends', name, 'fonts-liberation');
    // Older distributions have only the full browser.
    if (!(await install('chromium-headless-shell'))) await install('chromium');
    const installed = find();
    if (installed) return installed;
  }
  await run('npx', ['playwright-core', 'install', 'chromium']);
  return driver.executablePath();
};
