import assert from 'node:assert/strict';
import { test } from 'node:test';
import { setTimeout as wait } from 'node:timers/promises';
import { call, encode, OFFSET, port, serveTests, signIn } from './testing';

serveTests();

test('logs what the services receive, oldest first', async () => {
  const { access_token: token } = await signIn('10010');
  await call('adapter', 'GET /v1/olo/channels?storeId=KRV%2066120', { token });
  const { body: log } = await call('front', 'GET /control/requests');
  assert.deepEqual(
    log.map(({ service, method, url }: Record<string, string>) => `${service} ${method} ${url}`),
    ['auth POST /auth/login', 'adapter GET /v1/olo/channels?storeId=KRV%2066120'],
  );
  assert.equal(log[0].body.employeeId, '10010');
  assert.equal(log[1].headers.authorization, `Bearer ${token}`);
});

test('lets any origin send any header', async () => {
  const response = await fetch(`http://localhost:${port + 3}/any`, {
    method: 'OPTIONS',
    headers: {
      'access-control-request-headers': 'authorization,pragma,from-date',
    },
  });
  assert.equal(response.headers.get('access-control-allow-origin'), '*');
  assert.equal(
    response.headers.get('access-control-allow-headers'),
    'authorization,pragma,from-date',
  );
});

test('a rule answers the given number of requests in its way', async () => {
  const ask = () => call('adapter', 'GET /v1/deviceStatus?deviceId=a');
  const rule = {
    url: 'deviceStatus',
    method: 'GET',
    times: 2,
    body: { signupRequired: true },
  };
  await call('front', 'POST /control/rules', { body: rule });
  await call('front', 'POST /control/rules', {
    body: { url: 'deviceStatus', delay: 80, status: 503, body: null },
  });
  assert.deepEqual((await ask()).body, { signupRequired: true });
  assert.deepEqual((await ask()).body, { signupRequired: true });
  const start = Date.now();
  assert.deepEqual(await ask(), { status: 503, body: '' });
  assert.ok(Date.now() - start >= 79);
  assert.deepEqual((await ask()).body, { signupRequired: false });

  await call('front', 'POST /control/rules', { body: { url: 'deviceStatus', text: '{"cut' } });
  await call('front', 'POST /control/rules', { body: { url: 'deviceStatus', hang: true } });
  assert.deepEqual(await ask(), { status: 200, body: '{"cut' });
  assert.equal(await Promise.race([ask().catch(() => {}), wait(80, 'nothing')]), 'nothing');
});

test('an expired access token is refused everywhere until it is refreshed', async () => {
  const first = await signIn('10010');
  await call('front', 'POST /control/expire');
  for (const [service, request] of [
    ['adapter', 'GET /v1/users/details?employeeId=10010'],
    ['gateway', 'GET /document-service/v1/files/getFile/samples/counter.png'],
  ] as const) {
    const { status, body } = await call(service, request, {
      token: first.access_token,
    });
    assert.equal(status, 401);
    assert.equal(body.error_code, 1154);
    assert.equal(body.error, 'Access token is either expired or incorrect');
  }

  const refresh = { employeeId: '10010', refreshToken: first.refresh_token };
  const { body: second } = await call('auth', 'POST /auth/refreshToken', {
    body: refresh,
  });
  assert.equal(second.employeeId, '10010');
  const details = await call('adapter', 'GET /v1/users/details?employeeId=10010', {
    token: second.access_token,
  });
  assert.equal(details.body.employeeCode, '10010');

  await call('front', 'POST /control/expire', { body: { refresh: true } });
  const late = await call('auth', 'POST /auth/refreshToken', { body: refresh });
  assert.equal(late.body.error_code, 1105);
});

test('invalid requests are refused', async () => {
  const { access_token: token } = await signIn('10010');
  const password = encode('Tavir@123');
  const cases: [keyof typeof OFFSET, string, unknown, number, string?][] = [
    ['auth', 'POST /auth/login', { employeeId: '99999', password }, 1013, 'Invalid employee ID'],
    ['auth', 'POST /auth/login', { employeeId: '10010', password: encode('Other@123') }, 1204],
    ['auth', 'POST /auth/login', { employeeId: '10080', password }, 1135],
    ['adapter', 'GET /v1/users/details?employeeId=10070', undefined, 1044],
    ['adapter', 'GET /v1/users/details?employeeId=10071', undefined, 1028],
    [
      'adapter',
      'GET /v1/users/details?employeeId=10072',
      undefined,
      1044,
      'Store not yet rolled out',
    ],
    ['adapter', 'PUT /v1/softDeleteEmployee', { employeeID: '10020' }, 1065],
    ['gateway', 'GET /v1/users/details?employeeId=10010', undefined, 404],
    ['adapter', 'POST /auth/login', { employeeId: '10010', password }, 404],
  ];
  for (const [service, request, body, code, description] of cases) {
    const answer = await call(service, request, { body, token });
    assert.ok(answer.status >= 400, request);
    assert.equal(answer.body.error_code, code, request);
    if (description) assert.equal(answer.body.error_description, description);
  }
  const anonymous = await call('adapter', 'GET /v1/users/details?employeeId=10010');
  assert.equal(anonymous.status, 401);
});

test('an employee signs up, and is gone after deleting the account', async () => {
  const employeeId = '10080';
  const post = (path: string, body: object) =>
    call('adapter', `POST ${path}`, { body: { employeeId, ...body } });
  const wrongBirth = await post('/v1/users', { dateOfBirth: '1991-05-12' });
  assert.equal(wrongBirth.status, 400);
  assert.equal((await post('/v1/users', { dateOfBirth: '1990-05-12' })).body, '');
  assert.equal((await post('/v1/users', { dateOfBirth: '1990-05-12' })).body.error_code, 1015);
  const otp = await post(`/v1/auth/otp?employeeId=${employeeId}`, {});
  assert.equal(otp.body.mobileNo, '9876543210');
  assert.equal((await post('/v1/auth/verifyOTP', { OTP: '000000' })).status, 400);
  const password = encode('Fresh@123');
  assert.equal((await post('/v1/auth/signup', { password })).status, 403);
  assert.equal((await post('/v1/auth/verifyOTP', { OTP: '123456' })).body, '');
  assert.equal((await post('/v1/auth/signup', { password })).status, 200);
  assert.equal((await post('/v1/users', { dateOfBirth: '1990-05-12' })).body.error_code, 1016);

  const { access_token: token } = await signIn(employeeId, 'Fresh@123');
  const deletion = await call('adapter', 'PUT /v1/softDeleteEmployee', {
    token,
    body: { employeeID: employeeId },
  });
  assert.ok(deletion.body.message);
  assert.equal((await signIn(employeeId, 'Fresh@123')).error_code, 1135);
});

test('channels stay off after their time until somebody resumes them, for everyone', async () => {
  await call('front', 'POST /control/reset', {
    body: { now: '2031-03-04T09:00:00.000Z' },
  });
  const { access_token: manager } = await signIn('10020');
  const { access_token: other } = await signIn('10030');
  const status = async (token: string) =>
    (
      await call('adapter', 'GET /v1/olo/storeStatus?storeId=KRV65008', {
        token,
      })
    ).body;
  const off = ({ channelStatus }: { channelStatus: { status: string }[] }) =>
    channelStatus.filter((channel) => channel.status === 'OFF');

  const before = await status(manager);
  assert.equal(before.storeId, 'KRV65008');
  assert.equal(before.requestStatus, 'APPROVED');
  assert.equal(off(before).length, 1);

  const body = {
    requestId: before.requestId,
    storeId: 'KRV65008',
    actions: off(before),
  };
  const resumed = await call('adapter', 'POST /v1/olo/resume', {
    token: manager,
    body,
  });
  assert.equal(resumed.body.actions.length, 1);
  assert.equal(off(await status(other)).length, 0);
  const pending = await call('adapter', 'GET /v1/olo/pendingRequestsList?storeId=KRV65008', {
    token: other,
  });
  assert.deepEqual(pending.body, { requestsList: [] });
});

test('documents are found by their path, with or without encoded slashes', async () => {
  const { access_token: token } = await signIn('10010');
  for (const path of ['samples/store%20front.jpg', 'samples%2Fstore%20front.jpg']) {
    const answer = await call('gateway', `GET /document-service/v1/files/getFile/${path}`, {
      token,
    });
    assert.equal(answer.status, 200, path);
  }
});

test('an uploaded file comes back as it was sent', async () => {
  const { access_token: token } = await signIn('10010');
  const authorization = `Bearer ${token}`;
  const documentService = `http://localhost:${port + OFFSET.gateway}/document-service/v1/files`;
  const form = new FormData();
  form.append('files', new Blob(['%PDF-é'], { type: 'application/pdf' }), 'a b.pdf');
  const upload = await fetch(`${documentService}/upload`, {
    method: 'POST',
    headers: { authorization },
    body: form,
  });
  const [{ filePath, fileType }] = await upload.json();
  assert.equal(fileType, 'PDF');
  const download = await fetch(`${documentService}/getFile/${encodeURI(filePath)}`, {
    headers: { authorization },
  });
  assert.equal(download.headers.get('content-type'), 'application/pdf');
  assert.equal(await download.text(), '%PDF-é');
});
