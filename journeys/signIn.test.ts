import assert from 'node:assert/strict';
import { test } from 'node:test';
import type { Page } from 'playwright-core';
import {
  call,
  errorsOf,
  onTop,
  openHome,
  openPhone,
  PASSWORD,
  server,
  signIn,
  useBrowser,
} from './browser';

const EMPLOYEE = '10080';
const CODE = '123 456';

useBrowser();

const session = async (page: Page) => (await call(page, 'getState')).signUpState.loginUserData;

const isSignedIn = async (page: Page) => {
  await page.getByTestId('loginSubmitID').waitFor({ state: 'detached' });
  assert.ok((await session(page)).access_token);
};

/** From the employee id and date of birth to the new password. */
const provePhone = async (page: Page) => {
  const get = onTop(page);
  const inputs = page.getByTestId('textInput').filter({ visible: true });
  await inputs.first().fill(EMPLOYEE);
  await inputs.nth(1).pressSequentially('12051990');
  await get('buttonID').click();
  await get('otpInput').fill(CODE);
  await get('continueButton').click();
};

const choosePassword = async (page: Page, password: string) => {
  const get = onTop(page);
  await get('password').fill(password);
  await get('confirmPassword').fill(password);
  await get('inputValidation').click();
  await get('buttonID').click();
};

/** Sends a request that needs a valid token. */
const askServer = (page: Page) =>
  call(page, 'dispatch', {
    type: 'APP_RATING_ENABLED',
    requestParams: { method: 'GET', url: '/v1/appConfigurations' },
  });

test('a new employee signs up, forgets the password and comes back', async () => {
  await server.rule({ url: 'v1/deviceStatus', body: { signupRequired: true } });
  const page = await openPhone();
  const get = onTop(page);

  await provePhone(page);
  await choosePassword(page, PASSWORD);
  await get('loginSubmitID').waitFor();

  await page.getByText('Forgot Password?').click();
  await provePhone(page);
  await server.rule({ url: 'updatePassword', lose: 'cut' });
  await get('password').fill('Krapfen#9ü');
  await get('confirmPassword').fill('Krapfen#9ü');
  await get('inputValidation').click();
  await get('errorToast').getByText('Your new password may be set already').waitFor();
  await page.reload();

  await signIn(page, EMPLOYEE);
  await page.getByText('Incorrect password').waitFor();
  await get('loginPasswordID').fill('Krapfen#9ü');
  await get('loginSubmitID').click();
  await isSignedIn(page);

  await page.reload();
  await isSignedIn(page);

  await server.expireTokens();
  const { access_token } = await session(page);
  await askServer(page);
  await page.waitForFunction(
    // biome-ignore lint/suspicious/noExplicitAny: the page's own handle
    () => (globalThis as any).tavir.getState().appRating.appConfigDetails,
  );
  await isSignedIn(page);
  assert.notEqual((await session(page)).access_token, access_token);

  await server.expireTokens({ refresh: true });
  await askServer(page);
  await get('loginSubmitID').waitFor();
  await page.getByText('Your session has ended').waitFor();
  // Wait until the state is saved.
  await page.waitForTimeout(600);
  await page.reload();
  await get('loginSubmitID').waitFor();
  assert.deepEqual(errorsOf(page), []);
});

test('going back from the password step sends a new code, and a late device check does not change the screen', async () => {
  await server.rule({ url: 'deviceStatus', delay: 5000, body: { signupRequired: true } });
  const page = await openPhone();
  const checked = page.waitForResponse(/deviceStatus/);
  const get = onTop(page);
  await get('footerTextID').click();
  await provePhone(page);
  await get('password').waitFor();
  await get('backArrowID').click();
  await get('otpInput').fill(CODE);
  await get('continueButton').click();
  await checked;
  await page.waitForTimeout(300);
  await get('password').waitFor();
  assert.equal((await server.bodies('/v1/auth/otp')).length, 2);
});

test('a broken service signs nobody out while the authentication service knows them', async () => {
  const outage = { status: 500, body: { error: 'Internal Server Error', error_code: 1063 } };
  await server.rule({ url: '/tasks', times: 0, ...outage });
  const page = await openHome('10012');
  const get = onTop(page);
  const failed = page.waitForResponse((response) => response.url().includes('/tasks'));
  await call(page, 'navigate', 'TaskView');
  await failed;
  await get('retryBtn').waitFor();
  await page.waitForTimeout(500);
  assert.equal((await server.bodies('refreshToken')).length, 1);
  await isSignedIn(page);

  // After a restart the app asks the authentication service again, which the gateway doesn't reach.
  await server.expireTokens();
  const unreachable = { ...outage.body, error: '502 Bad Gateway' };
  await server.rule({ url: 'refreshToken', status: 502, body: unreachable });
  const renewed = page.waitForResponse((response) => response.url().includes('refreshToken'));
  await page.reload();
  await renewed;
  await page.waitForTimeout(500);
  await isSignedIn(page);

  // Now it refuses.
  await server.rule({ url: 'refreshToken', ...outage });
  await page.reload();
  await get('loginSubmitID').waitFor();
  assert.deepEqual(errorsOf(page), []);
});
