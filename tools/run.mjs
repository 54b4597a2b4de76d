// The entry point of `npm start`, `npm test` and `npm run bench`. Needs only Node: installs the
// packages first if they are out of date.
import { spawnSync } from 'node:child_process';
import { createHash } from 'node:crypto';
import { existsSync, readFileSync, writeFileSync } from 'node:fs';
import { dirname } from 'node:path';
import { fileURLToPath } from 'node:url';

process.chdir(dirname(dirname(fileURLToPath(import.meta.url))));

const STAMP = 'node_modules/.installed';

const wanted = createHash('sha256').update(readFileSync('package-lock.json')).digest('hex');
const installed = existsSync(STAMP) ? readFileSync(STAMP, 'utf8') : '';
if (installed !== wanted) {
  const { status } = spawnSync('npm', ['ci', '--no-audit', '--no-fund', '--loglevel=error'], {
    stdio: 'inherit',
    // Several threads slow each other down while they write 40,000 files.
    env: { ...process.env, UV_THREADPOOL_SIZE: '1' },
  });
  if (status !== 0) process.exit(status ?? 1);
  writeFileSync(STAMP, wanted);
}

// In this process, so that `kill` reaches it.
const [task] = process.argv.splice(2, 1);
await import('tsx');
await import(`./${task}.ts`);
