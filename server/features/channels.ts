import { refuseWith } from '../core/answer';
import { minutesFrom } from '../core/clock';
import { state } from '../core/state';
import { employeeBy } from '../organisation';

/** A store's online-ordering channels, the same for every store. */
export const CHANNELS = [
  { id: 1, channel: 'Zomato', type: 'ZOMATO' },
  { id: 2, channel: 'Swiggy', type: 'SWIGGY' },
  { id: 3, channel: 'Delivery', type: 'OADELIVERY' },
  { id: 4, channel: 'Dine In, Takeaway', type: 'OADITA' },
];

export type ChannelAction = {
  type: string;
  channel: string;
  action: 'STOP' | 'EXTEND' | 'RESUME';
  /** When it was submitted, in epoch milliseconds like all times here. */
  actionTimeStamp: number;
  /** Minutes. */
  stopFor: number;
  reason: string;
};

export type Person = {
  employeeId: string;
  name: string;
  role: string;
  email: string;
  mobile: string;
};

/** A request to switch channels of a store off. The channels are off while it is "APPROVED". */
export type ChannelRequest = {
  requestId: number;
  storeId: string;
  requestStatus: 'PENDING' | 'APPROVED' | 'COMPLETED' | 'REJECTED';
  actionByUser: Person;
  approverDetails: Person | null;
  submissionTimeStamp: number;
  approvalTimeStamp: number | null;
  rejectionTimeStamp: number | null;
  rejectedByUserEmployeeCode: string | null;
  approverComments: string | null;
  actions: ChannelAction[];
};

export const personOf = (employeeCode: string): Person => {
  const { employeeName, appRole, emailId, contactDetails } = employeeBy(employeeCode);
  return {
    employeeId: employeeCode,
    name: employeeName,
    role: appRole,
    email: emailId,
    mobile: contactDetails,
  };
};

/** All switch-off requests, oldest first. Every channel's state follows from them. */
export const channelRequests = state((now) => {
  let requestId = 40100;
  const request = (
    storeId: string,
    by: string,
    requestStatus: ChannelRequest['requestStatus'],
    minutesAgo: number,
    stops: [type: string, stopFor: number, reason: string][],
  ): ChannelRequest => {
    const submitted = minutesFrom(now, -minutesAgo).getTime();
    requestId += 1;
    return {
      requestId,
      storeId,
      requestStatus,
      actionByUser: personOf(by),
      approverDetails: personOf(employeeBy(by).reportsTo),
      submissionTimeStamp: submitted,
      approvalTimeStamp: requestStatus === 'PENDING' ? null : submitted,
      rejectionTimeStamp: null,
      rejectedByUserEmployeeCode: null,
      approverComments: null,
      actions: stops.map(([type, stopFor, reason]) => ({
        type,
        channel: CHANNELS.find((one) => one.type === type)?.channel ?? type,
        action: 'STOP',
        actionTimeStamp: submitted,
        stopFor,
        reason,
      })),
    };
  };
  return {
    all: [
      // Its time is over, but nobody has resumed it yet.
      request('KRV65008', '10020', 'APPROVED', 90, [['SWIGGY', 60, 'Rider Shortage']]),
      request('KRV66300', '10012', 'APPROVED', 10, [
        ['ZOMATO', 45, 'Rain'],
        ['SWIGGY', 60, 'Rain'],
      ]),
      request('KRV64030', '10013', 'PENDING', 8, [['OADELIVERY', 30, 'Power Cut']]),
      request('KRV64030', '10013', 'PENDING', 5, [
        ['ZOMATO', 30, 'Rider Shortage'],
        ['SWIGGY', 60, 'Rider Shortage'],
      ]),
      request('KRV71004', '10014', 'PENDING', 15, [['ZOMATO', 60, 'Rain']]),
    ],
  };
});

export const requestsOf = (storeId: string, status: ChannelRequest['requestStatus']) =>
  channelRequests.all.filter((one) => one.storeId === storeId && one.requestStatus === status);

export const channelRequestBy = (requestId: unknown): ChannelRequest =>
  channelRequests.all.find((one) => String(one.requestId) === String(requestId)) ??
  refuseWith(404, 404, `No request ${requestId}`);

export const longestStop = ({ actions }: ChannelRequest) =>
  Math.max(0, ...actions.map(({ stopFor }) => stopFor));

/** Each channel with what keeps it off. A switch-off lasts until it is resumed, over time or not. */
export const channelsOf = (storeId: string) => {
  const stops = requestsOf(storeId, 'APPROVED').flatMap((request) =>
    request.actions.map((action) => ({ request, action })),
  );
  return CHANNELS.map((channel) => ({
    ...channel,
    stop: stops.findLast(({ action }) => action.type === channel.type),
  }));
};
