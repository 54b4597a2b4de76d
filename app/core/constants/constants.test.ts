/*
 * Guards two rules of the constants: access problems can be looked up by code, and words repeated
 * from the texts and routes stay equal to them.
 */
import { NAVIGATION } from '@/core/navigation/routes';
import { en } from '@/core/texts/en';
import { ACCESS_PROBLEMS, AppConstants, OLO_LIVE_STATUS_CHANNEL_NAMES, SCREENS } from '.';

test('an access problem is found by its code, as a number or as text', () => {
  // JavaScript stores the key 1028 as the text '1028', so both forms reach one entry.
  expect(ACCESS_PROBLEMS[1028]).toMatch(/^No role mapped/);
  expect(ACCESS_PROBLEMS['1044']).toMatch(/^No store mapped/);
  expect(ACCESS_PROBLEMS[1063]).toBeUndefined();
});

test('constants that are compared with texts and routes are equal to them', () => {
  expect(AppConstants.ALLSTORES).toBe(en.allStore);
  expect(AppConstants.INVENTORY).toBe(en.Inventory);
  expect(AppConstants.EOD).toBe(en.EOD);
  expect(OLO_LIVE_STATUS_CHANNEL_NAMES.OADITA).toBe(en.ownAppDita);
  expect(SCREENS.TODO).toBe(en.todo);
  expect(SCREENS.HOME2).toBe(NAVIGATION.HOME2);
});
