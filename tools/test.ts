import { spawn } from 'node:child_process';
import { globSync } from 'tinyglobby';
import { adopt } from './adopt';
import { chromium } from './chromium';

const node = (file: string) => [process.execPath, '--require', 'tsx/cjs', file];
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

const seconds = (begun: number) => `${Math.round((Date.now() - begun) / 1000)} s`;

/** Runs a command. Prints its output at the end, and only if it has failed. */
const passes = (name: string, [program, ...args]: string[]) =>
  new Promise<boolean>((resolve) => {
    const begun = Date.now();
    const run = adopt(spawn(program, args, { stdio: ['ignore', 'pipe', 'pipe'] }));
    const words: Buffer[] = [];
    run.stdout.on('data', (chunk) => words.push(chunk));
    run.stderr.on('data', (chunk) => words.push(chunk));
    run.on('close', (status) => {
      const time = `after ${seconds(begun)}`;
      console.log(
        status === 0 ? `${name} passed ${time}` : `${Buffer.concat(words)}\n${name} failed ${time}`,
      );
      resolve(status === 0);
    });
  });

const PLAYER = ['--require', 'tsx/cjs', '--test-reporter=tap', 'tools/player.ts'];
let port = 20_000 + (process.pid % 50) * 200;

/** Plays waiting files in one process until none is left. Returns those that failed. */
const play = (waiting: string[]) =>
  new Promise<string[]>((resolve) => {
    port += 4;
    const env = { ...process.env, JOURNEY_PORT: String(port) };
    const player = adopt(spawn(process.execPath, PLAYER, { env }));
    const failed: string[] = [];
    let file: string | undefined;
    let begun = 0;
    let words = '';

    const finish = (passed: boolean) => {
      const result = `${file} ${passed ? 'passed' : 'failed'} after ${seconds(begun)}`;
      console.log(passed ? result : `${words}\n${result}`);
      if (file && !passed) failed.push(file);
    };
    const playNext = () => {
      file = waiting.shift();
      begun = Date.now();
      words = '';
      if (file) player.stdin.write(`${file}\n`);
      else player.stdin.end();
    };
    const listen = (chunk: Buffer) => {
      words += chunk;
      // The results of single tests are indented.
      const result = /^(not )?ok .*\n/m.exec(words);
      if (!result) return;
      finish(!result[1]);
      playNext();
    };
    player.stdout.on('data', listen);
    player.stderr.on('data', listen);
    player.on('close', async () => {
      if (!file) return resolve(failed);
      finish(false);
      resolve([...failed, ...(await play(waiting))]);
    });
    playNext();
  });

/** Plays files in several processes at a time. */
const playAll = async (files: string[], side: number) => {
  const waiting = [...files];
  const failed = await Promise.all(Array.from({ length: side }, () => play(waiting)));
  return failed.flat();
};

/** The longest files start first, so that nothing has to wait for them at the end. */
const LONGEST = [
  'lostAnswers',
  'runningVisit',
  'home',
  'twoPhones',
  'routes',
  'checklistForms',
  'newTicket',
  'spoiledAnswers',
  'inventoryStop',
  'incentives',
  'rainModeRequests',
  'olo',
  'approvals',
  'help',
  'newTask',
  'storeVisit',
  'aggregated',
  'csat',
  'dailySales',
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
  lint: () => passes('lint', ['node_modules/.bin/biome', 'check', '--error-on-warnings']),
  types: () => passes('types', ['node_modules/.bin/tsc', '--noEmit']),
  units: () => passes('units', jest('--silent', '--maxWorkers=2')),
  server: async () => (await play(globSync('server/**/*.test.ts'))).length === 0,
  phones: async () => {
    const played = jest('--config', 'phones/jest.config.js', '--maxWorkers=2');
    const isPlayed = await passes("The phones' own code", played);
    return (await passes("The phones' builds", node('tools/phones.ts'))) && isPlayed;
  },
};

const main = async () => {
  const unknown = only.filter((name) => !CHECKS[name]);
  if (unknown.length) {
    console.error(`No check is called ${unknown}. There are ${Object.keys(CHECKS).join(', ')}.`);
    process.exit(1);
  }
  const chosen = Object.keys(CHECKS).filter((name) => !only.length || only.includes(name));
  const failed: string[] = [];
  const run = async (...names: string[]) => {
    for (const name of names) {
      if (chosen.includes(name) && !(await CHECKS[name]())) failed.push(name);
    }
  };
  // Three at a time keep all cores busy until the end.
  await Promise.all([run('journeys'), run('phones'), run('lint', 'types', 'units', 'server')]);
  if (failed.length) console.log(`\nFailed: ${failed.join(', ')}`);
  console.log(`\nchecks: ${chosen.length - failed.length} passed, ${failed.length} failed`);
  process.exitCode = failed.length ? 1 : 0;
};

main();
