/*
 * Refuses a rejection with two different errors and checks which screen lies beneath the failure
 * sheet. After an ordinary error it is still the form; after the text about a changed request the
 * form is gone, so going back ends one screen lower.
 */
import { act } from 'react';
import { openScreen } from '@/components/openScreen';
import { getCurrentRouteName, NAVIGATION } from '@/core/navigation';
import { getText } from '@/core/texts';
import { RejectRequest } from './RejectRequest';

test.each([
  ['The server rests', 'Screen'],
  [getText('requestHasChanged'), 'Below'],
])('after "%s" people return to what they were about to reject', async (error, route) => {
  const { type, press, back, actions } = await openScreen(RejectRequest, {
    state: { homeState: { employeeDetails: {} } },
    params: { requestId: 1, storeId: 'A', actions: [] },
    routes: [NAVIGATION.FAILURE_REQUEST],
  });
  await type('rejectionReason', 'Too busy');
  await press('rejectRequestBtn');
  const sent = actions.find((action) => action.type === 'REJECT_REQUEST_ACTION');
  // Plays the refusal by calling the callback of the captured action.
  await act(async () => sent?.onRefused({ error }));
  expect(getCurrentRouteName()).toBe(NAVIGATION.FAILURE_REQUEST);
  await back();
  expect(getCurrentRouteName()).toBe(route);
});
