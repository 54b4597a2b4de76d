import { apiClient, NETWORK_ERROR, type ServiceRequest } from './apiClient';
import { isCancelled, isLost, toShow } from './refusals';
import { abandonUploads } from './upload';

jest.mock('@/core/session', () => ({
  getAccessToken: () => 'secret-token',
  getLoggedInEmpId: () => '10010',
}));

const server = jest.fn<Promise<unknown>, [string, RequestInit]>();
beforeEach(() => {
  server.mockReset();
  globalThis.fetch = server as unknown as typeof fetch;
});

const answerWith = (text: string, status = 200) =>
  server.mockResolvedValue({
    ok: status < 300,
    status,
    statusText: '',
    text: async () => text,
  });
const ask = (request: Partial<ServiceRequest> = {}) =>
  apiClient({ method: 'POST', url: '/auth/login', data: { password: 'secret' }, ...request });
const failureOf = (request?: Partial<ServiceRequest>) =>
  ask(request).then(
    () => 'no failure',
    (failure: unknown) => failure,
  );

const PAGE = '<html>We are back soon</html>';
const refusal = { error: 'No', error_code: 7 };

test.each([
  ['{"a":1}', { a: 1 }],
  ['[null,{"a":null,"list":[{"b":1},null]}]', [{ a: null, list: [{ b: 1 }] }]],
  ['true', true],
  ['null', null],
  ['', ''],
  ['\n', ''],
])('the answer %j', async (text, expected) => {
  answerWith(text);
  expect(await ask()).toEqual(expected);
});

test('plain words confirm what takes them; pages and cut records never do', async () => {
  const words = 'Password changed successfully';
  const takesText = true;
  answerWith(words);
  expect(await ask({ takesText })).toBe(words);
  expect(await failureOf()).toEqual({ status: 200, statusText: '' });
  for (const text of [PAGE, ' {"a":', '["a"']) {
    answerWith(text);
    expect(await failureOf({ takesText })).toEqual({ status: 200, statusText: '' });
  }
  answerWith(words, 500);
  expect(await failureOf({ takesText })).toEqual({ status: 500, statusText: '' });
});

test.each([
  ['the server’s words', 400, JSON.stringify(refusal), { ...refusal, httpStatus: 400 }],
  [
    'words within words',
    400,
    JSON.stringify({ error: refusal, error_description: {} }),
    { ...refusal, httpStatus: 400 },
  ],
  ['an empty refusal', 500, '', { ...NETWORK_ERROR, httpStatus: 500 }],
  ['a refusal without a field', 500, '{}', { ...NETWORK_ERROR, httpStatus: 500 }],
  ['a maintenance page', 200, PAGE, { status: 200, statusText: '' }],
  ['a gateway’s page', 502, PAGE, { status: 502, statusText: '' }],
  ['half an answer', 200, '{"a":', { status: 200, statusText: '' }],
  [
    'a token that is none',
    401,
    '{"error":"invalid_token"}',
    { status: 401, statusText: '', data: { error: 'invalid_token' } },
  ],
])('%s: the failure tells it, without the request', async (_, status, text, expected) => {
  answerWith(text, status);
  const failure = await failureOf();
  expect(failure).toEqual(expected);
  expect(JSON.stringify(failure)).not.toContain('secret');
});

test('a call goes out with its own headers, the token and its body', async () => {
  answerWith('');
  await apiClient({ method: 'POST', url: 'v1/a', data: { b: 1 }, headers: { City: 'Pune' } });
  await apiClient({ url: '/v1/a', data: null }, 'http://gateway.test/');
  const form = new FormData();
  await ask({ data: form, headers: { 'Content-Type': 'multipart/form-data' } });
  const authorization = 'Bearer secret-token';
  const accept = expect.stringContaining('application/json');
  expect(server.mock.calls.map(([url, { method, headers, body }]) => [url, method, headers, body]))
    // biome-ignore format: a call a line
    .toEqual([
    [
      'http://adapter.test/v1/a',
      'POST',
      { accept, authorization, 'content-type': 'application/json', city: 'Pune' },
      '{"b":1}',
    ],
    ['http://gateway.test/v1/a', 'GET', { accept, authorization }, undefined],
    ['http://adapter.test/auth/login', 'POST', { accept, authorization }, form],
  ]);
});

test('a service that hangs gets three reads at a time, and keeps no other request waiting', async () => {
  server.mockImplementation(
    (_, { signal }) =>
      new Promise((_, reject) => signal?.addEventListener('abort', () => reject(new Error()))),
  );
  const read = (url: string, signal?: AbortSignal) => failureOf({ url, isRead: true, signal });
  const sent = () => server.mock.calls.map(([url]) => /v1.*/.exec(url)?.[0]);
  const first = new AbortController();
  const failure = read('/v1/sales/1', first.signal);
  for (const place of [2, 3, 4, 5]) read(`v1/sales/${place}`);
  read('/v1/olo/channels');
  failureOf({ url: '/v1/sales/target' });
  await Promise.resolve();
  const atOnce = ['v1/sales/1', 'v1/sales/2', 'v1/sales/3', 'v1/olo/channels', 'v1/sales/target'];
  expect(sent().sort()).toEqual(atOnce.sort());

  first.abort();
  expect(await failure).toMatchObject({ code: 'ETIMEDOUT' });
  await Promise.resolve();
  expect(sent().slice(5)).toEqual(['v1/sales/4']);
});

test('a read that fails in the background is repeated on return, if it is still wanted, a write is not', async () => {
  const show = (state: DocumentVisibilityState) => {
    jest.spyOn(document, 'visibilityState', 'get').mockReturnValue(state);
    document.dispatchEvent(new Event('visibilitychange'));
  };
  answerWith('"late"');
  for (let call = 0; call < 3; call++) server.mockRejectedValueOnce(new Error('Connection lost'));
  const replaced = new AbortController();
  const unwanted = failureOf({ isRead: true, signal: replaced.signal });
  const read = ask({ isRead: true });
  const write = failureOf();
  show('hidden');
  expect(await write).toMatchObject({ code: 'ERR_NETWORK' });
  expect(server).toHaveBeenCalledTimes(3);
  await new Promise((resolve) => setTimeout(resolve));
  replaced.abort();
  show('visible');
  expect(await read).toBe('late');
  expect(await unwanted).toMatchObject({ code: 'ETIMEDOUT' });
  expect(server).toHaveBeenCalledTimes(4);
});

test('a slow service answers all reads, however many wait, and those of the last screen first', async () => {
  jest.useFakeTimers();
  server.mockImplementation(
    (_, { signal }) =>
      new Promise((resolve, reject) => {
        signal?.addEventListener('abort', () => reject(new Error()));
        setTimeout(() => resolve({ ok: true, text: async () => '{}' }), 25_000);
      }),
  );
  const open = (...cards: number[]) =>
    cards.map((card) => apiClient({ url: `/v1/aggregated/${card}`, isRead: true }));
  const reads = open(1, 2, 3, 4, 5);
  await jest.advanceTimersByTimeAsync(1000);
  reads.push(...open(6, 7, 8, 9, 10));
  await jest.advanceTimersByTimeAsync(100_000);
  jest.useRealTimers();
  expect(await Promise.all(reads)).toHaveLength(10);
  const asked = server.mock.calls.map(([url]) => Number(url.split('/').at(-1)));
  expect(asked).toEqual([1, 2, 3, 6, 7, 8, 9, 10, 4, 5]);
});

const original = globalThis.XMLHttpRequest;
afterEach(() => {
  globalThis.XMLHttpRequest = original;
});

/** Uploads begin, but end only if the test or the app ends them. */
const holdUploads = () => {
  const events: { onprogress?: (event: object) => void } = {};
  const upload = {
    open() {},
    setRequestHeader() {},
    send() {},
    abort: jest.fn(),
    upload: events,
  };
  globalThis.XMLHttpRequest = jest.fn(() => upload) as never;
  return upload;
};

test.each([
  ['before the last byte: nothing has arrived', 8, false],
  ['after the last byte: it may have arrived', 9, true],
])('an upload is cancelled %s', async (_, loaded, mayHaveArrived) => {
  const control = new AbortController();
  const request = holdUploads();
  const failing = failureOf({ isUpload: true, signal: control.signal });
  request.upload.onprogress?.({ loaded, total: 9 });
  control.abort();
  const failure = await failing;
  expect([isCancelled(failure), isLost(failure)]).toEqual([true, mayHaveArrived]);
  expect(request.abort).toHaveBeenCalled();
  // It doesn't begin again, such as with a new token.
  const open = jest.spyOn(request, 'open');
  expect(isCancelled(await failureOf({ isUpload: true, signal: control.signal }))).toBe(true);
  expect(open).not.toHaveBeenCalled();
});

test('requests time out, uploads only after a minute without progress', async () => {
  jest.useFakeTimers();
  server.mockImplementation(
    (_, { signal }) =>
      new Promise((_, reject) => {
        signal?.addEventListener('abort', () => reject(new Error('Aborted: secret')));
      }),
  );
  const upload = holdUploads();
  const ended: string[] = [];
  const end = (name: string) => (failure: unknown) => {
    expect(failure).toEqual({ message: 'Network Error', code: 'ETIMEDOUT' });
    ended.push(name);
  };
  failureOf().then(end('call'));
  failureOf({ limit: 3000 }).then(end('brief look'));
  failureOf({ isUpload: true }).then(end('upload'));
  const passes = [];
  for (let minute = 0; minute < 4; minute++) {
    await jest.advanceTimersByTimeAsync(50_000);
    passes.push([...ended]);
    if (minute < 3) upload.upload.onprogress?.({ loaded: 1, total: 9 });
  }
  await jest.advanceTimersByTimeAsync(10_000);
  failureOf({ isUpload: true }).then(end('upload of a past session'));
  await jest.advanceTimersByTimeAsync(0);
  abandonUploads();
  await jest.advanceTimersByTimeAsync(0);
  jest.useRealTimers();
  expect(passes).toEqual([['brief look'], ...Array(3).fill(['brief look', 'call'])]);
  expect(ended).toEqual(['brief look', 'call', 'upload', 'upload of a past session']);
  expect(upload.abort).toHaveBeenCalled();
});

test.each([
  [{ error: 'No' }, 'No'],
  [{ error: { error_description: 'Not today' } }, 'Not today'],
  [{ error_code: 5 }, 'Something went wrong! Please try after some time'],
  [undefined, 'Something went wrong! Please try after some time'],
])('of %j people read %s', (failure, text) => {
  expect(toShow(failure).error_description).toBe(text);
});
