import { spawnSync } from 'node:child_process';
import { globSync } from 'tinyglobby';
import { chromium } from './chromium';
import { buildWeb } from './webBuild';

const node = (...args: string[]) => [process.execPath, '--import', 'tsx', ...args];
const only = process.argv.slice(2);

const CHECKS: Record<string, () => string[]> = {
  lint: () => ['npx', 'biome', 'check', '--error-on-warnings'],
  types: () => ['npx', 'tsc', '--noEmit'],
  units: () => ['npx', 'jest', '--silent'],
  server: () => node('--test', ...globSync('server/**/*.test.ts')),
  journeys: () => {
    buildWeb();
    process.env.CHROMIUM = chromium();
    const options = ['--test', '--test-concurrency=4', '--test-timeout=600000'];
    return node(...options, ...globSync('journeys/*.test.ts'));
  },
  phones: () => node('tools/phones.ts'),
};

const failed = Object.entries(CHECKS)
  .filter(([name]) => !only.length || only.includes(name))
  .filter(([name, command]) => {
    console.log(`\n— ${name}`);
    const [program, ...args] = command();
    return spawnSync(program, args, { stdio: 'inherit' }).status !== 0;
  })
  .map(([name]) => name);

const count = only.length || Object.keys(CHECKS).length;
if (failed.length) console.log(`\nFailed: ${failed.join(', ')}`);
console.log(`\nchecks: ${count - failed.length} passed, ${failed.length} failed`);
process.exitCode = failed.length ? 1 : 0;
