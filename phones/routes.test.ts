import type { NavigationState } from '@react-navigation/native';
import { PARAMS } from '../journeys/params';
import {
  getComplaints,
  getPresentations,
  getTree,
  isBelowStatusBar,
  open,
  settle,
  signIn,
  startApp,
} from './app';
import { getFaults } from './faults';

/** Opens all available screens and returns the problems. */
const visitAll = async (home: string) => {
  const { navigationRef } = require('@/core/navigation') as typeof import('@/core/navigation');
  const { routeNames } = navigationRef.getRootState() as NavigationState;
  const faults: string[] = [];
  for (const route of routeNames) {
    open(route, PARAMS[route]);
    await settle();
    const wrong = [...getFaults(getTree()), ...getComplaints()];
    // The screens of passwords have a picture at the top, as those before signing in.
    const hasPicture = home === 'Login' || route.endsWith('ChangePassword');
    if (!hasPicture && !isBelowStatusBar()) wrong.push('lies under the status bar');
    faults.push(...wrong.map((fault) => `${route}: ${fault}`));
    open(home);
  }
  return faults;
};

test('texts and styles that phones cannot render are found', () => {
  const style = { width: '10px', zoom: 2, color: 'bluish', fontFamily: 'Arial', height: '50%' };
  const drawn = { type: 'View', props: { style }, children: ['loose'] };
  expect(getFaults(drawn as never)).toEqual([
    'View has the style width: 10px',
    'View has the style zoom: 2',
    'View has the style color: bluish',
    'View has the style fontFamily: Arial',
    '"loose" lies in a View',
  ]);
});

test('phones can render every screen', async () => {
  await startApp();
  const signedOut = await visitAll('Login');
  await signIn('10022');
  expect([...signedOut, ...(await visitAll('Home2'))]).toEqual([]);

  // An iPhone's "modal" would be a card that can be pulled down and hides the toasts.
  open('SelectAppModules');
  open('Setting');
  await settle();
  expect(getPresentations()).toEqual(['push', 'containedTransparentModal', 'containedModal']);
}, 600_000);
