import { spawn } from 'node:child_process';
import { globSync } from 'tinyglobby';
import { chromium } from './chromium';
import { buildWeb } from './webBuild';

const node = (...args: string[]) => [process.execPath, '--import', 'tsx', ...args];
const only = process.argv.slice(2);

/** A command that must succeed, or a check of its own that tells whether it did. */
type Check = () => string[] | Promise<boolean>;

let port = 20_000 + (process.pid % 50) * 200;

/** Plays a journey file to its end; its words come in one piece, since others run beside it. */
const play = (file: string) =>
  new Promise<boolean>((resolve) => {
    const begun = Date.now();
    const [program, ...args] = node('--test', '--test-timeout=600000', file);
    port += 4;
    const env = { ...process.env, JOURNEY_PORT: String(port) };
    const run = spawn(program, args, { stdio: ['ignore', 'pipe', 'pipe'], env });
    const words: Buffer[] = [];
    run.stdout.on('data', (chunk) => words.push(chunk));
    run.stderr.on('data', (chunk) => words.push(chunk));
    run.on('close', (status) => {
      const time = `after ${Math.round((Date.now() - begun) / 1000)} s`;
      console.log(
        status === 0 ? `${file} passed ${time}` : `${Buffer.concat(words)}\n${file} failed ${time}`,
      );
      resolve(status === 0);
    });
  });

const playAll = async (files: string[], side: number) => {
  const waiting = [...files];
  const failed: string[] = [];
  const playNext = async (): Promise<void> => {
    const file = waiting.shift();
    if (!file) return;
    if (!(await play(file))) failed.push(file);
    return playNext();
  };
  await Promise.all(Array.from({ length: side }, playNext));
  return failed;
};

/** What takes longest begins first: in the end nothing should wait for it. */
const LONGEST = [
  'spoiledAnswers',
  'routes',
  'home',
  'runningVisit',
  'newTicket',
  'olo',
  'inventoryStop',
].map((name) => `journeys/${name}.test.ts`);

const getJourneys = () => {
  const others = globSync('journeys/*.test.ts').filter((file) => !LONGEST.includes(file));
  return [...LONGEST, ...others.sort()];
};

const CHECKS: Record<string, Check> = {
  lint: () => ['npx', 'biome', 'check', '--error-on-warnings'],
  types: () => ['npx', 'tsc', '--noEmit'],
  units: () => ['npx', 'jest', '--silent'],
  server: () => node('--test', ...globSync('server/**/*.test.ts')),
  journeys: async () => {
    buildWeb();
    chromium();
    const failed = await playAll(getJourneys(), 6);
    // A crowded machine may keep a browser waiting too long: alone, a journey has no such excuse.
    return (await playAll(failed, 1)).length === 0;
  },
  phones: async () => {
    const jest = ['npx', 'jest', '--config', 'phones/jest.config.js', '--maxWorkers=2'];
    const isPlayed = await passes(() => jest);
    return (await passes(() => node('tools/phones.ts'))) && isPlayed;
  },
};

const passes = async (check: Check) => {
  const result = await check();
  if (typeof result === 'boolean') return result;
  const [program, ...args] = result;
  return new Promise<boolean>((resolve) =>
    spawn(program, args, { stdio: 'inherit' }).on('close', (status) => resolve(status === 0)),
  );
};

const main = async () => {
  const failed: string[] = [];
  const chosen = Object.entries(CHECKS).filter(([name]) => !only.length || only.includes(name));
  let journeys: Promise<void> | undefined;
  for (const [name, check] of chosen) {
    console.log(`\n— ${name}`);
    const done = passes(check).then((passed) => {
      if (!passed) failed.push(name);
    });
    // They go on while the phones' bundles are made.
    if (name === 'journeys') journeys = done;
    else await done;
  }
  await journeys;
  if (failed.length) console.log(`\nFailed: ${failed.join(', ')}`);
  console.log(`\nchecks: ${chosen.length - failed.length} passed, ${failed.length} failed`);
  process.exitCode = failed.length ? 1 : 0;
};

main();
