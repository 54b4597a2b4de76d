// The entry point of `npm start`, `npm test` and `npm run bench`. Needs only Node: installs the
// packages first if they are out of date.
import { spawnSync } from 'node:child_process';
import { createHash } from 'node:crypto';
import { existsSync, readFileSync, writeFileSync } from 'node:fs';
import { dirname } from 'node:path';
import { fileURLToPath } from 'node:url';

process.chdir(dirname(dirname(fileURLToPath(import.meta.url))));

const STAMP = 'node_modules/.installed';

const run = (command, args, env) => {
  const { status } = spawnSync(command, args, {
    stdio: 'inherit',
    env: { ...process.env, ...env },
  });
  if (status !== 0) process.exit(status ?? 1);
};

const wanted = createHash('sha256').update(readFileSync('package-lock.json')).digest('hex');
const installed = existsSync(STAMP) ? readFileSync(STAMP, 'utf8') : '';
if (installed !== wanted) {
  // Several threads slow each other down while they write 40,000 files.
  const threads = { UV_THREADPOOL_SIZE: '1' };
  run('npm', ['ci', '--no-audit', '--no-fund', '--loglevel=error'], threads);
  writeFileSync(STAMP, wanted);
}

const [task, ...args] = process.argv.slice(2);
run(process.execPath, ['--import', 'tsx', `tools/${task}.ts`, ...args]);
