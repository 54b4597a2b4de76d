import { execFileSync, spawnSync } from 'node:child_process';
import { existsSync } from 'node:fs';
import { delimiter, join } from 'node:path';

// The first needs half the processor time of the others.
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

const apt = (...args: string[]) => spawnSync('apt-get', args).status === 0;

/** The path of a Chromium; installs one where there is none. */
export const chromium = (): string => {
  const found = find();
  if (found) return found;
  console.log('Installing Chromium …');
  if (process.getuid?.() === 0 && apt('update')) {
    const install = (name: string) =>
      apt('install', '-y', '--no-install-recommends', name, 'fonts-liberation');
    // Older distributions have the whole browser only.
    if (!install('chromium-headless-shell')) install('chromium');
    const installed = find();
    if (installed) return installed;
  }
  execFileSync('npx', ['playwright-core', 'install', 'chromium'], { stdio: 'inherit' });
  const path = execFileSync(
    process.execPath,
    ['-p', "require('playwright-core').chromium.executablePath()"],
    { encoding: 'utf8' },
  );
  return path.trim();
};
