import assert from 'node:assert/strict';
import { test } from 'node:test';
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

const LINE_MANAGER = '10020';

useBrowser();

test('documents open, even if the token has expired', async () => {
  const page = await openHome(LINE_MANAGER);
  await server.expireTokens();
  for (const [type, uriPath, content] of [
    ['PDF', 'samples/hygiene guide.pdf', 'canvas'],
    ['PNG', 'samples/counter.png', 'img'],
    ['MP4', 'samples/opening.mp4', 'video'],
  ]) {
    await call(page, 'navigate', 'showDocsWrapper', { type, uriPath });
    const document = page.getByTestId(`document-${type.toLowerCase()}`);
    await document.locator(content).first().waitFor();
    await page.getByTestId('loading-indicator').waitFor({ state: 'detached' });
  }
  await call(page, 'navigate', 'showDocsWrapper', { type: 'PNG', uriPath: 'samples/gone.png' });
  await page.getByRole('alert').waitFor();
  assert.deepEqual(errorsOf(page), []);
});

test('a maintenance page is treated as a failure, and documents are visible only to their owner', async () => {
  const text = '<html>We are back soon</html>';
  await server.rule({ url: 'users/details', text });
  const page = await openHome(LINE_MANAGER);

  const open = async () => {
    await call(page, 'navigate', 'showDocsWrapper', {
      type: 'PDF',
      uriPath: 'samples/hygiene guide.pdf',
    });
    await page.locator('canvas').or(page.getByText('Document not found')).first().waitFor();
    const isShown = (await page.locator('canvas').count()) > 0;
    await page.getByTestId('header').click();
    await page.getByTestId('header').waitFor({ state: 'detached' });
    return [isShown, (await server.bodies('getFile')).length];
  };
  await server.rule({ url: 'getFile', text });
  assert.deepEqual(
    [await open(), await open(), await open()],
    [
      [false, 1],
      [true, 2],
      [true, 2],
    ],
  );
  await call(page, 'dispatch', { type: 'LOGOUT_ACTION' });
  await signIn(page, '10010');
  await page.getByTestId('homeBottomBar').waitFor();
  assert.deepEqual(await open(), [true, 3]);
  assert.deepEqual(errorsOf(page), []);
});

test('without a connection the app says why nothing happens', async () => {
  const page = await openPhone();
  await page.getByTestId('splashID').waitFor({ state: 'detached' });
  await page.getByTestId('loginEmployeeID').fill(LINE_MANAGER);
  await page.getByTestId('loginPasswordID').fill(PASSWORD);
  const logIn = page.getByTestId('loginSubmitID');
  await page.context().setOffline(true);
  await page.getByTestId('loginPasswordID').press('Enter');
  await page.getByText('Connectivity Issues').waitFor();
  await page.getByRole('button', { name: 'Go Back' }).click();
  await page.context().setOffline(false);
  await logIn.click();

  await page.getByTestId('pendingRequestTile').click();
  await page.getByTestId('requestCard').filter({ hasText: 'Power Cut' }).click();
  // Not those of the covered list, while the details are loaded again.
  const approve = page.locator('[data-testid=approveBtn]:not([inert] *)');
  await approve.waitFor();
  await page.context().setOffline(true);
  await approve.click();
  await page.getByText('Connectivity Issues').waitFor();
  await page.getByRole('button', { name: 'Go Back' }).click();
  await page.context().setOffline(false);
  await approve.click();
  await onTop(page)('okayBtn').waitFor();
  assert.deepEqual(errorsOf(page), []);
});

test('code that could not be loaded offline is loaded once online, and loaded code works offline', async () => {
  const page = await openPhone();
  await page.route(/AppRating-|views-/, (route) => route.abort());
  await page.reload();
  await signIn(page, LINE_MANAGER);
  await page.getByTestId('guard').waitFor();
  await page.getByTestId('guardRetryBtn').click();
  await page.getByTestId('guard').waitFor();

  await page.context().setOffline(true);
  await page.unroute(/AppRating-|views-/);
  await page.context().setOffline(false);
  await page.getByTestId('homeBottomBar').waitFor();

  const last = page.waitForResponse(/AppRating-/);
  await page.reload();
  await last;
  await page.context().setOffline(true);
  await call(page, 'navigate', 'Setting');
  await page.getByText('Reset Password').waitFor();
  await call(page, 'navigate', 'AppRating');
  await page.getByText('Share Feedback').last().waitFor();
  assert.equal(await page.getByTestId('guard').count(), 0);
  assert.deepEqual(errorsOf(page), []);
});

test('the keyboard stays in the sheet on top, and returns to where it was', async () => {
  const page = await openHome(LINE_MANAGER);
  await page.getByTestId('splashID').waitFor({ state: 'detached' });
  const focused = () =>
    page.evaluate(() => {
      const { dataset, ariaLabel, textContent } = document.activeElement as HTMLElement;
      return dataset.testid ?? ariaLabel ?? textContent;
    });

  await page.getByTestId('homeStore').focus();
  await page.keyboard.press('Enter');
  await page.getByText('Select Store').waitFor();
  assert.equal(await focused(), 'hocCloseButtonTestId');
  await page.keyboard.press('Shift+Tab');
  assert.notEqual(await focused(), 'homeSettings');
  await page.keyboard.press('Escape');
  await page.getByText('Select Store').waitFor({ state: 'detached' });
  assert.equal(await focused(), 'homeStore');
  assert.deepEqual(errorsOf(page), []);
});
