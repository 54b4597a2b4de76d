import { resolve } from 'node:path';
import { createInterface } from 'node:readline';
import { describe } from 'node:test';

/**
 * Runs the test files that the standard input names, one after another; "x.test.ts 1/4" is a quarter
 * of a file. They share this process and its browser, because new ones take two seconds of processor
 * time.
 */
createInterface(process.stdin).on('line', (line) => {
  const [file, part = ''] = line.split(' ');
  describe(line, { timeout: 600_000 }, () => {
    process.env.JOURNEY_PART = part;
    // Another part may have run here before.
    delete require.cache[resolve(file)];
    require(resolve(file));
  });
});
