import * as service from '@/platform/analytics';
import { events, userProperties } from '@/platform/analytics.web';
import {
  handleRecordUserInteractionForButtonClick,
  logUserType,
  recordApiFailures,
  recordApiResponseErrors,
  recordAppLaunches,
  recordApprovedInvReq,
  recordInteractionLogs,
  recordInvReq,
  recordOLOReq,
  recordPageVisits,
  recordResumeOLOReq,
  recordSignup,
  recordUserInteraction,
  recordUserLogin,
} from '.';

const recordedBy = (record: () => void) => {
  const before = events().length;
  record();
  return events().slice(before);
};

test.each([
  ['SignOut', undefined, '12345', ['page__confirm_sign_out_12345']],
  ['Home', 'GDM', 'E7', ['page_GDM_home_E7']],
  ['SuccessChangePassword', '', null, ['page__change_password_confirmation_']],
  ['ChangePassword', '', '1', []],
  ['Signup', '', '1', []],
])('a visit of %s', (page, qualifier, employeeId, names) => {
  const recorded = recordedBy(() => recordPageVisits(page, qualifier, employeeId));
  expect(recorded).toEqual(names.map((name) => ({ name, params: {} })));
});

test.each([
  [['Home', 'button', 'Back', 'OLO'], 'clicked_olo_home_button_back'],
  [['home', 'toggle', 'on', 'OLO', 'olo'], 'clicked_olo_home_olo_toggle_on'],
  [['Home', 'tab', 'a\r\nb c'], 'clicked__home_tab_a__b_c'],
  [
    ['PendingRequestStoreSelection', 'button', 'Submit', 'Inventory'],
    'clicked_inventory_olo_off_requests_butto',
  ],
] as const)('a click %j', ([screen, kind, action, feature, subsection], name) => {
  const [event] = recordedBy(() =>
    recordUserInteraction(screen, kind, action, feature, subsection, { action: 'x', row: 1 }),
  );
  expect(event.name).toBe(name);
  expect(event.params).toMatchObject({ component: kind, action, row: 1 });
});

test('a click helper records the page name; a click without a label is lost quietly', () => {
  expect(
    recordedBy(() => handleRecordUserInteractionForButtonClick('Setting', 'Back', 'OLO'))[0].params,
  ).toEqual({ screen: 'Settings', component: 'button', action: 'Back', subsection: '' });
  expect(
    recordedBy(() =>
      handleRecordUserInteractionForButtonClick('Home', undefined as unknown as string),
    ),
  ).toEqual([]);
});

test('failed calls and unreadable answers', () => {
  expect(recordedBy(() => recordApiFailures('/v1/x?mobileNo=98765', 500))).toEqual([
    {
      name: 'api_failure',
      params: { errorType: 'api-failure', apiUrl: '/v1/x', statusCode: 500, errorMessage: '' },
    },
  ]);
  const answer = {
    status: 'odd',
    access_token: 'SECRET',
    config: { headers: { Authorization: 'SECRET' }, data: 'SECRET' },
  };
  expect(recordedBy(() => recordApiResponseErrors('/v1/olo/stop?employeeId=1', answer))).toEqual([
    {
      name: 'api_error',
      params: {
        errorType: 'api-error',
        errorMessage: '[Api: /v1/olo/stop] Failed parsing response - {"status":"odd"}',
      },
    },
  ]);
});

const inventory = (approverEmployeeCode?: string | null) => ({
  requestParams: {
    data: { createdByUserEmployeeCode: 'E1', storeId: 'S1', approverEmployeeCode },
  },
  confirmObj: { storeID: 'S2' },
});
const confirmation = { userId: 'E1', userRole: 'DM', storeID: 'S1' };

test.each([
  [
    () =>
      recordOLOReq('SUCCESS', {
        userType: 'GDM',
        requestParams: { data: { actionByUserEmployeeCode: 'E1', storeId: 'S1' } },
      }),
    'OLO_REQUEST_SUBMIT_SUCCESS',
    ['E1', 'GDM', 'S1'],
  ],
  [
    () => recordResumeOLOReq('FAILED', confirmation),
    'OLO_REQUEST_RESUME_FAILED',
    ['E1', 'DM', 'S1'],
  ],
  [
    () => recordInvReq('SUCCESS', inventory(null)),
    'INV_REQUEST_SUBMIT_SUCCESS',
    ['E1', 'DM', 'S1'],
  ],
  [() => recordInvReq('SUCCESS', inventory()), 'INV_REQUEST_SUBMIT_SUCCESS', ['E1', 'GDM', 'S1']],
  [
    () => recordApprovedInvReq('SUCCESS', inventory('E9')),
    'INV_REQUEST_APPROVAL_SUCCESS',
    ['E9', 'DM', 'S2'],
  ],
  [() => recordUserLogin('FAILED', 'E1'), 'LOGIN_FAILED', ['E1']],
  [
    () => recordSignup('SUCCESS', { requestParams: { data: { employeeId: 'E1' } } }),
    'SIGNUP_SUCCESS',
    ['E1'],
  ],
  [() => recordInteractionLogs('SIGN UP', 'SUCCESS'), 'SIGN_UP_SUCCESS', []],
])('the outcome %#', (record, name, [employeeId, appRole, storeId]) => {
  expect(recordedBy(record)).toEqual([{ name, params: { employeeId, appRole, storeId } }]);
});

test('a failure of the analytics service is ignored', async () => {
  jest.spyOn(service, 'logEvent').mockRejectedValueOnce(new Error('offline'));
  await expect(recordAppLaunches()).resolves.toBeUndefined();
  expect(recordedBy(() => recordAppLaunches())).toEqual([{ name: 'app_open', params: {} }]);
});

test("the user's type and id are reported", () => {
  logUserType('Manager  GDM', 'E1');
  expect(userProperties()).toEqual({ user_type: 'Manager  GDM', id: 'E1' });
});
