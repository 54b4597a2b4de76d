import { execFile } from 'node:child_process';
import { createHash } from 'node:crypto';
import { existsSync, readdirSync, readFileSync, renameSync, rmSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { promisify } from 'node:util';
import { brotliCompressSync, constants } from 'node:zlib';
import { globSync } from 'tinyglobby';
import { adopt } from './adopt';

const STAMP = 'dist/web/.built-from';
/** All that a build reads. The phones' own settings (`config`) change nothing in it. */
const SOURCES = [
  'app',
  'public',
  '.env*',
  'app.config.ts',
  'babel.config.js',
  'metro.config.js',
  'package.json',
  'package-lock.json',
  'tsconfig.json',
  'tools/minify.cjs',
  'tools/webBuild.ts',
];

const fingerprint = () => {
  const hash = createHash('sha256');
  for (const file of globSync(SOURCES, { ignore: '**/*.test.{ts,tsx}' }).sort()) {
    hash.update(file).update(readFileSync(file));
  }
  return hash.digest('hex');
};

/** Builds the browser edition into dist/web, unless it is up to date. */
export const buildWeb = async () => {
  const wanted = fingerprint();
  if (existsSync(STAMP) && readFileSync(STAMP, 'utf8') === wanted) return;
  console.log('Building the browser edition …');
  // Built in a new folder, so that a running server never serves half of an edition.
  await exportApp(['web'], 'dist/web.new');
  holdBackSharedCode('dist/web.new/index.html');
  compressScripts('dist/web.new/_expo/static/js/web');
  writeFileSync('dist/web.new/.built-from', wanted);
  rmSync('dist/web', { recursive: true, force: true });
  renameSync('dist/web.new', 'dist/web');
};

/** What only features need, and several of them, is none of the first screen's: see sharedCode.web.ts. */
const holdBackSharedCode = (file: string) => {
  const page = readFileSync(file, 'utf8');
  const later = page.replace(/(<script src="[^"]*__common[^"]*") defer/, '$1 type="later"');
  if (later === page) throw new Error('The page names no shared code');
  writeFileSync(file, later);
};

const compressScripts = (folder: string) => {
  // The document viewer's are as long as all others together, and nobody waits for them at the start.
  for (const name of readdirSync(folder).filter((file) => !file.startsWith('pdf'))) {
    const script = readFileSync(join(folder, name));
    const params = { [constants.BROTLI_PARAM_QUALITY]: 11 };
    writeFileSync(join(folder, `${name}.br`), brotliCompressSync(script, { params }));
  }
};

type Platform = 'web' | 'android' | 'ios';

/** More workers take more processor time, but hardly less time. */
const WORKERS = ['--max-workers', '3'];

const run = promisify(execFile);

export const exportApp = async (platforms: Platform[], folder: string) => {
  const chosen = platforms.flatMap((platform) => ['-p', platform]);
  try {
    const args = ['export', ...chosen, ...WORKERS, '--output-dir', folder];
    const exporting = run('node_modules/.bin/expo', args, {
      maxBuffer: Number.POSITIVE_INFINITY,
      env: {
        ...process.env,
        EXPO_OFFLINE: '1',
        EXPO_NO_TELEMETRY: '1',
        // Only the stand-in server's edition has the handles for tests.
        EXPO_PUBLIC_TEST_HANDLES: platforms.includes('web') ? '1' : '',
      },
    });
    adopt(exporting.child);
    await exporting;
  } catch (error) {
    const { stdout, stderr } = error as { stdout: string; stderr: string };
    throw new Error(
      `The app does not compile for ${platforms.join(' and ')}\n${stdout}\n${stderr}`,
    );
  }
};
