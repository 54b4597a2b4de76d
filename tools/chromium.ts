import { execFileSync, spawnSync } from 'node:child_process';
import { existsSync } from 'node:fs';
import { delimiter, join } from 'node:path';

const NAMES = ['chromium', 'chromium-browser', 'google-chrome', 'google-chrome-stable', 'chrome'];
const PLACES = [
  ...(process.env.PATH ?? '')
    .split(delimiter)
    .flatMap((folder: string) => NAMES.map((name) => join(folder, name))),
  '/Applications/Google Chrome.app/Contents/MacOS/Google Chrome',
  '/Applications/Chromium.app/Contents/MacOS/Chromium',
];

const find = () => [process.env.CHROMIUM ?? '', ...PLACES].find((path) => path && existsSync(path));

/** The path of a Chromium; installs one where there is none. */
export const chromium = (): string => {
  const found = find();
  if (found) return found;
  console.log('Installing Chromium …');
  if (process.getuid?.() === 0 && spawnSync('apt-get', ['--version']).status === 0) {
    execFileSync('apt-get', ['update'], { stdio: 'ignore' });
    execFileSync('apt-get', ['install', '-y', 'chromium'], { stdio: 'ignore' });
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
