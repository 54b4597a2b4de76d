import { after, before, beforeEach } from 'node:test';
import { startServer } from './core/server';

// Processes run in parallel, and each server needs four ports. `fetch` refuses port 10080.
export let port = 10_100 + (process.pid % 30) * 60;
export const OFFSET = { front: 0, auth: 1, adapter: 2, gateway: 3 };

export const call = async (
  service: keyof typeof OFFSET,
  request: string,
  {
    body,
    token,
    headers,
  }: { body?: unknown; token?: string; headers?: Record<string, string> } = {},
) => {
  const [method, path] = request.split(' ');
  const response = await fetch(`http://localhost:${port + OFFSET[service]}${path}`, {
    method,
    headers: {
      'content-type': 'application/json',
      ...(token && { authorization: `Bearer ${token}` }),
      ...headers,
    },
    body: body === undefined ? undefined : JSON.stringify(body),
  });
  const text = await response.text();
  const isJson = response.headers.get('content-type')?.includes('json');
  return { status: response.status, body: isJson ? JSON.parse(text) : text };
};

export const encode = (password: string) => Buffer.from(password).toString('base64');

export const signIn = async (employeeId: string, password = 'Tavir@123') =>
  (
    await call('auth', 'POST /auth/login', {
      body: { employeeId, password: encode(password) },
    })
  ).body;

/** Starts a server for the tests of a file and resets it before each of them. */
export const serveTests = () => {
  let close = () => {};
  before(async () => {
    // A file before this one may have left connections to the old port.
    port += OFFSET.gateway + 1;
    close = await startServer(port);
  });
  after(() => close());
  beforeEach(() => call('front', 'POST /control/reset'));
};
