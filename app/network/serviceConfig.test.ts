import { routeTables } from './routes';
import { getServiceConfig, type Request } from './serviceConfig';

const visits = '/api/v1/store/visit';

test.each<[string, Omit<Request, 'type'>, object | undefined]>([
  // fixed path
  ['SIGNUP_USER', {}, { method: 'POST', url: '/v1/auth/signup' }],
  ['DATES_FILTERS', {}, { method: 'GET', url: '/v1/sales/filter/timeslots' }],
  // placeholders
  [
    'FETCH_AVAILABLE_TASK_LIST',
    {
      requestVariables: {
        empId: 7,
        listType: 'FOR_ME',
        searchText: 'a&b',
        pageNo: 0,
        pageSize: 3,
        sortBy: 'DATE',
        taskStatus: '',
        isCritical: true,
      },
    },
    {
      method: 'GET',
      url: '/notification-service/v1/task-mgmt/user/7/tasks?listtype=FOR_ME&search=a%26b&pageNo=0&pageSize=3&sortBy=DATE&taskStatus=&isCritical=true',
    },
  ],
  [
    'DELETE_DOC',
    { requestVariables: { docUrl: 'bill 1.pdf' } },
    { method: 'DELETE', url: '/document-service/v1/document/bill%201.pdf' },
  ],
  // appended values, from the variables or from the body
  [
    'FETCH_OLO_INSIGHT_ACTION',
    { requestVariables: { empDetail: 12345, fromDate: '2024-01-01', toDate: '2024-01-31' } },
    {
      method: 'GET',
      url: '/v1/olo/insights?employeeId=12345&fromDateTime=2024-01-01&toDateTime=2024-01-31',
    },
  ],
  [
    'FETCH_INV_PREV_REQ',
    { requestVariables: { storeId: 'KRV66120' } },
    { method: 'GET', url: 'v1/inventory/previousRequest?storeId=KRV66120' },
  ],
  [
    'VISITS_LIST_BY_STORE_ID',
    { requestVariables: { pageNo: 0, pageSize: 20 } },
    { method: 'POST', url: `${visits}/storeid?pageNo=0&pageSize=20` },
  ],
  [
    'TRIGGER_GREVIENCE_OTP',
    { data: { employeeId: '7', mobileNo: '+919800000000' } },
    { method: 'GET', url: '/v1/grievance/otp?employeeId=7&mobileNo=%2B919800000000' },
  ],
  [
    'SUBMIT_NEW_RAIN_MODE_REQUEST',
    { data: { sender: { senderId: 'E7' } } },
    { method: 'POST', url: '/rdm-service/v1/rdm/user/E7' },
  ],
  // headers
  [
    'UPLOAD_DOC_BEAT',
    {},
    {
      method: 'POST',
      url: '/document-service/v1/files/upload',
      headers: { 'Content-Type': 'multipart/form-data' },
    },
  ],
  [
    'FETCH_ORDER_DETAILS',
    { requestVariables: { headersData: { region: 'North', city: 'Pune' } } },
    {
      method: 'POST',
      url: '/csat-service/v1/csat/proxy/api/dashboard/c-sat/overall',
      headers: { region: 'North', city: 'Pune' },
    },
  ],
  [
    'RIDER_DETAILS_BY_SOURCE',
    {},
    {
      method: 'POST',
      url: 'csat-service/v1/csat/proxy/api/dashboard/tavir/rider-report/rider-stats',
      headers: {},
    },
  ],
  // type texts count to the last blank
  [
    'AGGREGATE_BPO_DETAILS_EMPLOYEE ',
    {},
    { method: 'POST', url: '/v1/aggregated/l1/emp/sales/bpo' },
  ],
  ['AGGREGATE_BPO_DETAILS_EMPLOYEE', {}, undefined],
  ['SIGNUP', {}, undefined],
  ['toString', {}, undefined],
])('"%s" with %j', (type, request, config) => {
  expect(getServiceConfig({ type, ...request })).toStrictEqual(
    config && { isRead: expect.any(Boolean), isUpload: expect.any(Boolean), ...config },
  );
});

test.each([
  ['DATES_FILTERS', { isRead: true, isUpload: false }],
  ['TOTAL_SALES', { isRead: true, isUpload: false }],
  ['CREATE_NEW_OLO_STOP_REQUEST', { isRead: false, isUpload: false }],
  ['UPLOAD_DOC', { isRead: false, isUpload: true }],
  ['UPDATE_CHECK_LIST_ACTION', { isRead: false, isUpload: true }],
])('%s: %j', (type, expected) => {
  expect(getServiceConfig({ type })).toMatchObject(expected);
});

test('each action type has only one route', () => {
  const types = routeTables.flatMap((table) => Object.keys(table));
  expect(types.filter((type, index) => types.indexOf(type) !== index)).toEqual([]);
});
