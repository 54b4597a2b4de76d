import { getLiveAction } from './consolidated/liveStatus';
import type { LiveChannel, RequestLink } from './records';
import {
  getOloHistoryStatusText,
  getRequestStatusColorAndImage,
  getRequestStatusMessage,
  getResumeDetailsMsg,
  getSelectedDurationValue,
  getViewScreenBadgeStatus,
} from './status';

describe('the status of a request', () => {
  const duration = { startTime: '2025-03-05T14:00:00', endTime: '2025-03-05T16:30:00' };

  it.each([
    ['PENDING', 'Awaiting Approval', '#DA9408', 'Pending'],
    ['PROCESSING', 'Approved & Processing to turn off', '#DA9408', 'Pending'],
    ['ACTIVATED', 'Request Active, resuming at 04:30 PM', '#34A838', 'Active'],
    ['MODIFICATION_FAILED', 'Modification Rejected', '#DF5252', 'Active'],
    ['CLOSURE_PROCESSING', 'Processing to turn ON', '#34A838', 'Active'],
    ['CLOSED', 'Ended 02:00 PM - 04:30 PM, 05 Mar 2025', '#595959', 'Closed'],
    ['INAVLID', 'Awaiting Approval', '#595959', 'Closed'],
    [null, 'Awaiting Approval', '#595959', 'Closed'],
  ])('%s', (currentStatus, message, textColor, badge) => {
    const request = { currentStatus, duration };
    expect(getRequestStatusMessage(request)).toBe(message);
    expect(getRequestStatusColorAndImage(request).textColor).toBe(textColor);
    expect(getViewScreenBadgeStatus(request).status).toBe(badge);
  });
});

it('tells the history of a request', () => {
  const event = {
    channels: [{ channelType: 'ZOMATO' }, { channelType: 'OADITA' }],
    duration: { durationInMins: 90 },
    reason: 'Rain',
    approvedBy: { role: 'DM', name: 'Arvind Kaushal' },
  };
  const tell = (oloHistoryEventType: string) =>
    getOloHistoryStatusText({ ...event, oloHistoryEventType });
  expect(tell('REQUEST_PLACED')).toBe(
    'Request Placed\nZomato, Dine In, Takeaway\n1 hr 30 mins, Rain',
  );
  expect(tell('EXTENSION_REQUEST_REJECTED')).toBe(
    'Modified Request Rejected by DM - Arvind Kaushal',
  );
  expect(tell('REQUEST_SUCCESS')).toBe('Zomato, Dine In, Takeaway turned off');
  expect(tell('SOMETHING_NEW')).toBe('SOMETHING_NEW');
  expect(getOloHistoryStatusText({ oloHistoryEventType: 'REQUEST_APPROVED' })).toBe(
    'Request Approved',
  );
});

it('names the channels that are to take orders again', () => {
  const resumed = (...types: string[]) =>
    getResumeDetailsMsg({ resumedChannels: types.map((channelType) => ({ channelType })) });
  expect(resumed('ZOMATO')).toMatch(/^Zomato has been requested to resume/);
  expect(resumed('OADELIVERY', 'OADITA')).toMatch(/^OA-Delivery, OA DITA have been requested/);
  expect(getResumeDetailsMsg({})).toBe('');
});

it.each([
  ['This Month', 'THIS_MONTH'],
  ['Last Month', 'LAST_MONTH'],
  ['This Week', 'THIS_WEEK'],
])('knows the server word for %s', (label, word) => {
  expect(getSelectedDurationValue(label)).toBe(word);
});

describe('what can be done about the channels', () => {
  const channel = (name: string, olorequest: RequestLink | null = null, status = true) =>
    ({ channelName: name, status, error: null, olorequest }) satisfies LiveChannel;
  const held = (currentStatus: string, masterStatus = currentStatus) => ({
    currentStatus,
    masterStatus,
  });
  const dineIn = (...parts: (RequestLink | null)[]) => ({
    ...channel('Own App- DITA'),
    subChannels: parts.map((request) => channel('part', request)),
  });
  const zomato = (status: string) => channel('ZOMATO', held(status));
  const swiggy = (status: string) => channel('SWIGGY', held(status));

  it.each<[string, LiveChannel[] | null, ReturnType<typeof getLiveAction>]>([
    ['all on', [channel('ZOMATO'), dineIn(null, null)], 'turnOff'],
    ['no channels', [], 'turnOff'],
    ['nothing known of channels', null, 'turnOff'],
    ['first pending, second active', [zomato('PENDING'), swiggy('ACTIVATED')], 'waitForApproval'],
    ['dine-in pending', [channel('ZOMATO'), dineIn(held('PENDING'))], 'waitForApproval'],
    ['dine-in without parts', [zomato('ACTIVATED'), dineIn()], 'changeOrResume'],
    ['being switched on', [zomato('CLOSURE_PROCESSING')], 'waitForProcessing'],
    ['change pending', [zomato('MODIFICATION_APPROVAL_PENDING')], 'changeOrResume'],
    ['failed', [zomato('PROCESSING_FAILED')], 'turnOff'],
    [
      'off for no known reason beside a request',
      [channel('ZOMATO', held('STALE', 'ACTIVATED')), channel('SWIGGY', null, false)],
      'changeOrResume',
    ],
  ])('%s', (_, channelStatus, action) => {
    expect(getLiveAction({ channelStatus })).toBe(action);
  });
});
