import { readFile } from 'node:fs/promises';
import type { IncomingMessage, ServerResponse } from 'node:http';
import { extname, join, normalize } from 'node:path';
import { fileURLToPath } from 'node:url';
import { promisify } from 'node:util';
import { type BrotliOptions, brotliCompress, constants, gzip } from 'node:zlib';
import { zoneScript } from './zone';

const ROOT = fileURLToPath(new URL('../../dist/web', import.meta.url));
export const BRANDS = ['Brontal', 'TIRVANE', 'ZORIK', 'FELTRA', 'BRONTAL_SL'];

const TYPES: Record<string, string> = {
  '.html': 'text/html; charset=utf-8',
  '.js': 'text/javascript; charset=utf-8',
  '.css': 'text/css; charset=utf-8',
  '.json': 'application/json; charset=utf-8',
  '.map': 'application/json; charset=utf-8',
  '.webmanifest': 'application/manifest+json',
  '.txt': 'text/plain; charset=utf-8',
  '.svg': 'image/svg+xml',
  '.png': 'image/png',
  '.jpg': 'image/jpeg',
  '.gif': 'image/gif',
  '.webp': 'image/webp',
  '.ico': 'image/x-icon',
  '.ttf': 'font/ttf',
  '.otf': 'font/otf',
  '.woff': 'font/woff',
  '.woff2': 'font/woff2',
  '.mp4': 'video/mp4',
  '.wasm': 'application/wasm',
};
const COMPRESSED = /^text|json|svg|ttf|otf|wasm/;
const compressBrotli = promisify<Buffer, BrotliOptions, Buffer>(brotliCompress);
const ENCODERS = {
  // Higher levels take too long per request. The build compresses the scripts in advance.
  br: (bytes: Buffer) => compressBrotli(bytes, { params: { [constants.BROTLI_PARAM_QUALITY]: 5 } }),
  gzip: (bytes: Buffer) => promisify(gzip)(bytes),
};

/** Files with a hash in their name never change. */
const HASHED = /[.-][0-9a-f]{16,}\./;

const encoded = new Map<string, Promise<Buffer>>();

const send = async (
  { headers, method }: IncomingMessage,
  response: ServerResponse,
  file: { name: string; bytes: Buffer; compressed?: Buffer },
) => {
  const type = TYPES[extname(file.name)] ?? 'application/octet-stream';
  const accepted = String(headers['accept-encoding'] ?? '');
  const encoding = (['br', 'gzip'] as const).find(
    (name) => accepted.includes(name) && COMPRESSED.test(type),
  );
  const hashed = HASHED.test(file.name);
  let body = file.bytes;
  if (encoding) response.setHeader('content-encoding', encoding);
  if (encoding === 'br' && file.compressed) body = file.compressed;
  else if (encoding) {
    const key = `${encoding} ${file.name}`;
    const encode = () => ENCODERS[encoding](file.bytes);
    if (hashed && !encoded.has(key)) encoded.set(key, encode());
    body = await (encoded.get(key) ?? encode());
  }
  response.writeHead(200, {
    'content-type': type,
    'content-length': body.length,
    'cache-control': hashed ? 'public, max-age=31536000, immutable' : 'no-cache',
    vary: 'accept-encoding',
  });
  response.end(method === 'HEAD' ? undefined : body);
};

const fail = (response: ServerResponse, status: number, text: string) =>
  response.writeHead(status, { 'content-type': 'text/plain; charset=utf-8' }).end(text);

/** Serves a web build with the brand and the services' addresses. */
export const createPages =
  (port: number, defaultBrand: string, folder = ROOT) =>
  async (request: IncomingMessage, response: ServerResponse) => {
    const { pathname, searchParams } = new URL(request.url ?? '/', 'http://server');
    const path = normalize(decodeURIComponent(pathname));
    if (extname(path) && path !== '/index.html') {
      const [bytes, compressed] = await Promise.all(
        ['', '.br'].map((ending) => readFile(join(folder, path + ending)).catch(() => undefined)),
      );
      if (!bytes) return fail(response, 404, 'Not found');
      return send(request, response, { name: path, bytes, compressed });
    }

    const brand = searchParams.get('brand') ?? defaultBrand;
    if (!BRANDS.includes(brand)) return fail(response, 400, `The brands are ${BRANDS.join(', ')}`);
    const page = await readFile(join(folder, 'index.html'), 'utf8').catch(() => undefined);
    if (!page) return fail(response, 503, 'The web build is missing: dist/web has no index.html');

    // Uses the requested host name, so that phones in the same network reach the services, too.
    const { hostname } = new URL(`http://${request.headers.host ?? 'localhost'}`);
    const service = (offset: number) => `http://${hostname}:${port + offset}`;
    const values = {
      API_URL_AUTH: service(1),
      API_URL_ADAPTER: service(2),
      API_URL_ANNOUNCEMENT: service(3),
      API_URL: service(2),
      BRAND: brand,
      TRUCK_TRACKER_URL: 'https://trucks.tavir.example/',
      HOD_EMAIL_ID: 'hod.support@tavir.example',
    };
    const script = `<script>window.tavirBuild = ${JSON.stringify(values).replace(/</g, '\\u003c')};${zoneScript}</script>`;
    const bytes = Buffer.from(page.replace('<script', () => `${script}<script`));
    return send(request, response, { name: 'index.html', bytes });
  };
