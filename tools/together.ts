import { resolve } from 'node:path';
import { describe } from 'node:test';

// Runs several test files in one process, because each new one needs two seconds of processor time.
for (const file of process.argv.slice(2)) describe(file, () => require(resolve(file)));
