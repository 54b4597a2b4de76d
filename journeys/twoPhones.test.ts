import assert from 'node:assert/strict';
import { spawn } from 'node:child_process';
import { once } from 'node:events';
import { beforeEach, describe, test } from 'node:test';
import { fileURLToPath } from 'node:url';
import { ownPart, server, useBrowser } from './browser';
import { DELAY } from './checklistPhone';
import { playHourly } from './hourlyChecks';
import { play } from './twoPhones';

/**
 * `SEEDS=100` plays the first hundred games, several at a time. `SEED=17` repeats one. `DELAY=8000` makes
 * each answer of the server take eight seconds.
 */
const { SEED, SEEDS = '3', JOURNEY_PART, JOURNEY_PORT } = process.env;
const seeds = Array.from({ length: Number(SEEDS) }, (_, index) => index + 1);

const PROCESSES = 4;

/** Plays a part of the seeds in a process of its own, because each has only one server. */
const playPart = async (part: number) => {
  const env: NodeJS.ProcessEnv = { ...process.env, JOURNEY_PART: `${part}/${PROCESSES}` };
  if (JOURNEY_PORT) env.JOURNEY_PORT = String(Number(JOURNEY_PORT) + 4 * part);
  // Otherwise it writes for the test runner that has started this process.
  delete env.NODE_TEST_CONTEXT;
  const file = fileURLToPath(import.meta.url);
  const player = spawn(process.execPath, ['--import', 'tsx', file], {
    env,
    stdio: ['ignore', 2, 2],
  });
  process.on('exit', () => player.kill());
  const [status] = await once(player, 'exit');
  assert.equal(status, 0, 'Some games have failed');
};

if (!SEED && !JOURNEY_PART && seeds.length > 2 * PROCESSES) {
  process.once('SIGTERM', () => process.exit(1));
  describe('two phones', { concurrency: true }, () => {
    for (let part = 1; part <= PROCESSES; part++) test(`part ${part}`, () => playPart(part));
  });
} else {
  useBrowser();
  beforeEach(() => server.rule({ url: '/checklists/', delay: DELAY, times: 0 }));
  for (const seed of SEED ? [Number(SEED)] : ownPart(seeds)) {
    test(`two phones, seed ${seed}`, () => play(seed));
    test(`hourly checks, seed ${seed}`, () => playHourly(seed));
  }
}
