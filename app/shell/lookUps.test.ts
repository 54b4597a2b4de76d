import type { ConfirmParams } from '@/components/requests/useSubmit';
import { getStore } from '@/core/store';
import { inventoryApproveAction, inventoryRetryAction } from '@/features/inventory/state';
import { approvedRequestAction, resumeRequestAction } from '@/features/olo/state';
import { approveRejectNewRainModeRequest } from '@/features/rainMode/state';
import { deleteTask } from '@/features/tasks/state';
import { NO_ANSWER } from '@/network/refusals';
import { callServer } from '@/network/restService';
import { dropWrite } from '@/state/formActions';
import { whenRestored } from './store';

jest.mock('@/platform/secureStore', () => jest.requireActual('@/platform/secureStore.memory'));
jest.mock('@/network/restService', () => ({ callServer: jest.fn(), isSessionOver: jest.fn() }));

const confirmation = { storeID: 'A' } as ConfirmParams;
const request = { requestId: 7 };
const approval = { requestId: 7, status: 'APPROVED' } as Parameters<
  typeof approvedRequestAction
>[0];
const resumption = { requestId: 7 } as Parameters<typeof resumeRequestAction>[0];

test.each([
  ['an approval of channels', approvedRequestAction(approval, confirmation)],
  ['a resumption of channels', resumeRequestAction(resumption, confirmation)],
  ['an approval of items', inventoryApproveAction(confirmation, request)],
  ['another try for items', inventoryRetryAction(confirmation, request)],
  ['a rejected restriction', approveRejectNewRainModeRequest('7', 'REJECTED')],
  ['a deleted task', deleteTask({ notificationId: '7' })],
])('an empty answer doesn’t prove %s', async (_, action) => {
  await whenRestored();
  const { dispatch, getState } = getStore();
  const { form = '' } = action;
  for (const answer of [null, {}, { content: [], totalElements: 0 }, { requestsList: [] }]) {
    jest.mocked(callServer).mockImplementation(async ({ type }) => {
      if (type === action.type) throw NO_ANSWER;
      return answer;
    });
    const [onDone, onEnd] = [jest.fn(), jest.fn()];
    dispatch({ ...action, onDone, onEnd, onRefused: () => {} });
    const getOutcome = () => getState().draftState.doubts[form]?.outcome;
    while (!getOutcome() && !onEnd.mock.calls.length) await new Promise((go) => setTimeout(go));
    expect([getOutcome(), onDone.mock.calls.length]).toEqual(['unknown', 0]);
    dispatch(dropWrite(form));
  }
});
