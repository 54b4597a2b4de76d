import assert from 'node:assert/strict';
import { test } from 'node:test';
import {
  call,
  errorsOf,
  leaveAndReturn,
  onTop,
  openHome,
  openPhone,
  PASSWORD,
  server,
  signIn,
  useBrowser,
} from './browser';

useBrowser();

const NEW = 'Newer@456';

test('an employee changes the password, signs out and deletes the account', async () => {
  const page = await openHome('10010');

  await call(page, 'navigate', 'Setting');
  // A press that has begun counts, even if something covers the button from then on.
  const shield = await page.addStyleTag({ content: '[data-testid=tapShield] { animation: none }' });
  await page.getByText('Reset Password').hover();
  await page.mouse.down();
  await call(page, 'navigate', 'Setting');
  await page.waitForTimeout(50);
  await page.mouse.up();
  await shield.evaluate((style) => (style as Element).remove());
  const password = page.getByTestId('textInput');
  const goOn = page.getByRole('button', { name: 'Continue' }).last();
  await password.fill(NEW);
  await goOn.click();
  await page.getByText('The password you entered is not valid.').waitFor();
  await password.fill(PASSWORD);
  await goOn.click();
  await page.getByText('Confirm Password').waitFor();
  await password.first().fill(NEW);
  await password.last().fill(PASSWORD);
  await goOn.click();
  await page.getByText('Password and confirm password must be same').waitFor();
  await password.last().fill(NEW);
  // The answer is a refusal with HTTP status 200.
  await server.rule({
    url: 'changePassword',
    status: 400,
    body: { error: 'No', error_code: 1028, error_description: 'Not today' },
  });
  await goOn.click();
  await page.getByText('Not today').waitFor();
  await server.rule({ url: 'changePassword', lose: 'cut' });
  await goOn.click();
  await page.getByText('We don’t know yet whether this has arrived').waitFor();
  await server.rule({ url: 'changePassword', text: 'Password changed successfully' });
  await goOn.click();
  await page.getByText('You have successfully changed your').waitFor();
  await goOn.click();

  await signIn(page, '10010', PASSWORD);
  await page.getByText('Incorrect password').waitFor();
  await signIn(page, '10010', NEW);
  await page.getByTestId('loginSubmitID').waitFor({ state: 'detached' });

  await call(page, 'navigate', 'Setting');
  await page.getByText('Log Out').click();
  await page.getByText('Yes, Log Out').click();
  await page.keyboard.press('Escape');
  await page.waitForTimeout(100);
  assert.ok(await onTop(page)('hocCloseButtonTestId').isVisible());
  // The home asks for its data, which the server refuses now.
  await leaveAndReturn(page);
  await page.getByTestId('loginSubmitID').waitFor();
  assert.equal(await page.getByText('Your session has ended').count(), 0);
  assert.equal((await server.bodies('signout')).length, 1);
  await page.reload();
  await signIn(page, '10010', NEW);
  await page.getByTestId('loginSubmitID').waitFor({ state: 'detached' });

  await call(page, 'navigate', 'Setting');
  await page.getByText('Delete Account').click();
  await server.rule({
    url: 'softDeleteEmployee',
    status: 500,
    body: { error: 'Not now', error_code: 1 },
  });
  await page.getByTestId('delete').click();
  await page.getByText('Not now').waitFor();
  await server.rule({ url: 'softDeleteEmployee', lose: 'cut' });
  await page.getByTestId('delete').click();
  await page.getByText('We don’t know yet whether this has arrived').waitFor();
  // The second try finds no account.
  await page.getByTestId('delete').click();
  await page.getByTestId('loginSubmitID').waitFor();
  await signIn(page, '10010', NEW);
  await page.getByText('Account not found').waitFor();
  assert.deepEqual(errorsOf(page), []);
});

test('a rating is sent once, and leaving without one is a skip', async () => {
  const page = await openPhone();
  await server.rule({ url: 'appConfigurations', status: 500 });
  const refused = page.waitForResponse(/appConfigurations/);
  await signIn(page, '10014');
  await refused;
  await leaveAndReturn(page);
  const submit = page.getByTestId('submitButtonTestId');
  const leave = async () => {
    await page.getByTestId('backButtonTestId').click();
    await submit.waitFor({ state: 'detached' });
    await page.waitForTimeout(300);
  };

  // The home asks for a rating.
  await submit.waitFor();
  await leave();
  await call(page, 'navigate', 'AppRating');
  await submit.click();
  await page.getByText('Comment is required!').waitFor();
  await page.getByTestId('commentInputTestId').fill('Too slow');
  await page.getByTestId('radioCirclePressableTestId_4').click();
  await submit.click();
  await page.getByText('Your feedback is submitted successfully!').waitFor();
  await submit.waitFor({ state: 'detached' });

  await call(page, 'navigate', 'AppRating');
  await leave();
  assert.deepEqual(await server.bodies('rating/submit'), [
    { employeeCode: '10014', rating: null, feedback: '', isFeedBackSkipped: true },
    { employeeCode: '10014', rating: 5, feedback: '', isFeedBackSkipped: false },
  ]);
  assert.deepEqual(errorsOf(page), []);
});

test('a recommended upgrade can wait, a forced one signs the employee out', async () => {
  const page = await openHome('10010');

  const url = 'about:blank';
  await server.rule({ url: 'forceUpgrade', body: { url } });
  await leaveAndReturn(page);
  await page.getByText('Time to upgrade!').waitFor();
  await page.getByText('Not Now').click();
  await page.getByText('Time to upgrade!').waitFor({ state: 'detached' });

  await server.rule({ url: 'forceUpgrade', times: 0, body: { url, forceUpgradeFlag: true } });
  await leaveAndReturn(page);
  await page.getByText('Tavir needs an upgrade!').waitFor();
  assert.equal(await page.getByText('Not Now').count(), 0);
  // Neither a notification nor a lost connection opens the screens below.
  const isOnTop = async () => {
    await page.waitForTimeout(300);
    assert.equal(await page.getByRole('heading', { name: 'Tavir needs an upgrade!' }).count(), 1);
    assert.equal(await page.getByRole('button', { name: 'Settings' }).count(), 0);
  };
  const request = { notification: { title: 'OLO request' }, data: { notification_type: 'OLO' } };
  await call(page, 'push', request, 'foreground');
  await page.getByTestId('pushBanner').click();
  await isOnTop();
  await page.context().setOffline(true);
  await page.getByText('Upgrade', { exact: true }).click();
  await page.getByText('Check your connection').waitFor();
  await isOnTop();
  await page.context().setOffline(false);

  const store = page.waitForEvent('popup');
  await page.getByText('Upgrade', { exact: true }).click();
  await (await store).close();
  await page.getByTestId('loginSubmitID').waitFor();
  await leaveAndReturn(page);
  await page.getByText('Tavir needs an upgrade!').waitFor();
  assert.deepEqual(errorsOf(page), []);
  // Escape acts as the back button, which leaves the app here.
  await page.keyboard.press('Escape');
  await page.waitForURL('about:blank');
});
