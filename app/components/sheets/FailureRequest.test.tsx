import { openScreen } from '@/components/openScreen';
import { getCurrentRouteName } from '@/core/navigation';
import { FailureRequest } from './FailureRequest';

const usual = 'We are not able to process your request right now, try in sometime';

test.each([
  ['nothing is known', undefined, true, ['Something went wrong', usual, 'Retry']],
  ['the server gives a title', { error: { error: 'Closed' } }, true, ['Closed', usual, 'Retry']],
  ['it opened offline', { isNetInfo: true }, true, ['Connectivity Issues', 'Go Back']],
  [
    'the phone is offline',
    { error: { error: 'Closed' } },
    false,
    ['Connectivity Issues', 'Go Back'],
  ],
])('when %s, the sheet says so', async (_, params, isConnected, shown) => {
  const { text } = await openScreen(FailureRequest, {
    params,
    state: { connectivityReducer: { isConnected } },
  });
  for (const part of shown) expect(text()).toContain(part);
});

test.each([
  ['Retry', true, 'Below'],
  ['Cancel', true, 'Home2'],
  ['Cancel', false, 'Login'],
])('%s, signed in: %s, leads to %s', async (button, isSignedIn, route) => {
  const { press } = await openScreen(FailureRequest, { isSignedIn });
  await press(button);
  expect(getCurrentRouteName()).toBe(route);
});
