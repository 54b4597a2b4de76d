import { spawn } from 'node:child_process';
import { globSync } from 'tinyglobby';
import { chromium } from './chromium';

const node = (...args: string[]) => [process.execPath, '--require', 'tsx/cjs', ...args];
// Other checks run at the same time, so tests need more than Jest's default of five seconds.
const jest = (...args: string[]) => [
  process.execPath,
  '--require=./tools/exitAtOnce.cjs',
  // Several threads need more processor time, and all cores are busy.
  '--single-threaded-gc',
  'node_modules/jest/bin/jest.js',
  '--testTimeout=60000',
  ...args,
];
const only = process.argv.slice(2);

/** Runs a command. Prints its output at the end, and only if it has failed. */
const passes = (name: string, [program, ...args]: string[], env = {}) =>
  new Promise<boolean>((resolve) => {
    const begun = Date.now();
    const run = spawn(program, args, {
      stdio: ['ignore', 'pipe', 'pipe'],
      env: { ...process.env, ...env },
    });
    const words: Buffer[] = [];
    run.stdout.on('data', (chunk) => words.push(chunk));
    run.stderr.on('data', (chunk) => words.push(chunk));
    run.on('close', (status) => {
      const time = `after ${Math.round((Date.now() - begun) / 1000)} s`;
      console.log(
        status === 0 ? `${name} passed ${time}` : `${Buffer.concat(words)}\n${name} failed ${time}`,
      );
      resolve(status === 0);
    });
  });

let port = 20_000 + (process.pid % 50) * 200;

/** Plays a file, or a part of it: "x.test.ts 1/3". */
const play = (journey: string) => {
  port += 4;
  const [file, part = ''] = journey.split(' ');
  const env = { JOURNEY_PORT: port, JOURNEY_PART: part };
  return passes(journey, node('--test', '--test-timeout=600000', file), env);
};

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

/** The longest files start first, so that nothing has to wait for them at the end. */
const LONGEST = [
  'runningVisit',
  'lostAnswers',
  'spoiledAnswers',
  'routes',
  'newTicket',
  'home',
  'checklistForms',
  'inventoryStop',
  'approvals',
  'olo',
  'rainModeRequests',
  'incentives',
].map((name) => `journeys/${name}.test.ts`);

const getJourneys = () => {
  const others = globSync('journeys/*.test.ts').filter((file) => !LONGEST.includes(file));
  return [...LONGEST, ...others.sort()].flatMap((file) =>
    file.includes('lostAnswers') ? [1, 2, 3, 4].map((part) => `${file} ${part}/4`) : file,
  );
};

const CHECKS: Record<string, () => Promise<boolean>> = {
  journeys: async () => {
    const [isBuilt] = await Promise.all([
      passes('The browser edition', node('tools/build.ts')),
      chromium(),
    ]);
    if (!isBuilt) return false;
    const failed = await playAll(getJourneys(), 6);
    // Repeats failed journeys one by one, because a busy machine may have caused a timeout.
    return (await playAll(failed, 1)).length === 0;
  },
  lint: () => passes('lint', ['npx', 'biome', 'check', '--error-on-warnings']),
  types: () => passes('types', ['npx', 'tsc', '--noEmit']),
  units: () => passes('units', jest('--silent', '--maxWorkers=2')),
  server: () => passes('server', node('tools/together.ts', ...globSync('server/**/*.test.ts'))),
  phones: async () => {
    const played = jest('--config', 'phones/jest.config.js', '--maxWorkers=2');
    const isPlayed = await passes("The phones' own code", played);
    return (await passes("The phones' builds", node('tools/phones.ts'))) && isPlayed;
  },
};

const main = async () => {
  const failed: string[] = [];
  const chosen = Object.entries(CHECKS).filter(([name]) => !only.length || only.includes(name));
  let journeys: Promise<void> | undefined;
  for (const [name, check] of chosen) {
    const done = check().then((passed) => {
      if (!passed) failed.push(name);
    });
    // Journeys take the longest. The other checks run at the same time, one after another.
    if (name === 'journeys') journeys = done;
    else await done;
  }
  await journeys;
  if (failed.length) console.log(`\nFailed: ${failed.join(', ')}`);
  console.log(`\nchecks: ${chosen.length - failed.length} passed, ${failed.length} failed`);
  process.exitCode = failed.length ? 1 : 0;
};

main();
