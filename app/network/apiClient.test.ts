import axios, { AxiosError, type AxiosResponse } from 'axios';

jest.mock('@/core/session', () => ({ getAccessToken: () => 'secret-token' }));

let response: Partial<AxiosResponse> | undefined;
const sent = jest.fn();
axios.defaults.adapter = async (config) => {
  sent(config);
  const answer = response && ({ ...response, config, request: {} } as AxiosResponse);
  throw new AxiosError('Network Error', 'ERR_NETWORK', config, {}, answer);
};
const { apiClient, NETWORK_ERROR } = require('./apiClient') as typeof import('./apiClient');

const refusal = { error: 'No', error_code: 7 };

test.each([
  ['the server’s words', { status: 400, data: refusal }, refusal],
  ['an empty refusal', { status: 500, data: '' }, NETWORK_ERROR],
  [
    'a token that is none',
    { status: 401, statusText: '', data: { error: 'invalid_token' } },
    { status: 401, statusText: '', data: { error: 'invalid_token' } },
  ],
  ['no answer at all', undefined, { message: 'Network Error', code: 'ERR_NETWORK' }],
])('%s: the failure tells it, without the request', async (_, answer, expected) => {
  response = answer;
  const failure = await apiClient({
    method: 'POST',
    url: '/auth/login',
    data: { password: 'secret' },
  }).catch((error: unknown) => error);
  expect(sent.mock.lastCall[0].headers.Authorization).toBe('Bearer secret-token');
  expect(failure).toEqual(expected);
  expect(JSON.stringify(failure)).not.toContain('secret');
});
