import { resolve } from 'node:path';
import { createInterface } from 'node:readline';
import { describe } from 'node:test';

/**
 * Runs the test files that the standard input names, one after another. They share this process and
 * its browser, because a new one of each takes two seconds of processor time.
 */
createInterface(process.stdin).on('line', (file) => {
  describe(file, { timeout: 600_000 }, () => require(resolve(file)));
});
