import type { SystemNotification } from '../../app/features/notifications/state';
import { minutesFrom } from '../core/clock';
import { pageOf } from '../core/paging';
import { type Call, type Handler, type Route, route } from '../core/router';
import { state } from '../core/state';
import { employeeBy } from '../organisation';
import { asSelf } from './access';
import { allRequests as channelRequests } from './channels';
import { allRequests as inventoryRequests } from './inventory';
import { rainModeNotices } from './rainMode';
import { visits } from './storeVisits';

type Notification = {
  id: string;
  /** The employee code of the recipient. */
  to: string;
  at: number;
  title: string;
  text: string;
  about: Record<string, string | number>;
  acknowledgement: 'DISPATCHED' | 'DELIVERED' | 'READ';
};

export type Event = Omit<Notification, 'acknowledgement'>;

const HOUR = 3_600_000;
const LINE_MANAGER = '10020';

/** From systems that this server doesn't simulate. */
const others = (now: Date): Event[] => {
  const about = (
    redirectionTarget: string,
    hoursAgo: number,
    title: string,
    text: string,
    fields: object = {},
  ): Event => ({
    id: `SYS-${redirectionTarget}-${hoursAgo}`,
    to: LINE_MANAGER,
    at: minutesFrom(now, -60 * hoursAgo).getTime(),
    title,
    text,
    about: { redirectionTarget, storeId: 'KRV66120', ...fields },
  });
  return [
    about('RAINMODE', 26, 'Rain mode request', 'KRV66120 asks to deliver nearby only.', {
      requestId: 80101,
    }),
    about('STOREBEAT', 28, 'Store visit report', 'The report of the visit to KRV66120 is ready.', {
      requestId: 90101,
    }),
    about('AUDIT_MYSTERY', 50, 'Mystery audit report', 'KRV66120 scored 92 of 100.', {
      s3KeyPath: 'samples/hygiene guide.pdf',
      fileName: 'hygiene guide.pdf',
    }),
    about('AUDIT_MYSTERY', 51, 'Mystery audit report', 'The report of KRV66120 is on its way.'),
  ];
};

const inboxes = state((now) => ({ since: now.getTime(), all: new Map<string, Notification>() }));

const nameOf = (employeeCode: string) => employeeBy(employeeCode).employeeName;

const CHANNEL_TITLES: Record<string, string> = {
  REQUEST_PLACED: 'OLO Off request',
  REQUEST_APPROVED: 'OLO Off request approved',
  REQUEST_REJECTED: 'OLO OFF request rejected',
  EXTENSION_REQUEST_PLACED: 'OLO Off extend request',
  EXTENSION_REQUEST_APPROVED: 'OLO Off extend request approved',
  EXTENSION_REQUEST_REJECTED: 'OLO Off extend request rejected',
};

/** Approvers are notified of requests, requesters of decisions. */
const fromChannels = (): Event[] =>
  channelRequests().flatMap(({ requestId, storeId, requester, approver, history }) =>
    history.flatMap(({ id, time, oloHistoryEventType }) => {
      const title = CHANNEL_TITLES[String(oloHistoryEventType)];
      if (!title || requester === approver) return [];
      const [verdict] = title.split(' ').slice(-1);
      const isAsked = verdict === 'request';
      return {
        id: `SYS-OLO-${id}`,
        to: isAsked ? approver : requester,
        at: new Date(time ?? 0).getTime(),
        title,
        text: isAsked
          ? `${nameOf(requester)} asks to switch off channels of ${storeId}.`
          : `${nameOf(approver)} has ${verdict} request ${requestId} of ${storeId}.`,
        about: { redirectionTarget: 'OLO', requestId, storeId },
      };
    }),
  );

const fromInventory = (): Event[] =>
  inventoryRequests().flatMap((request) => {
    const { requestId, storeId, requester, approver, items, extension, refusal } = request;
    if (requester === approver) return [];
    const names = items.map(({ name }) => name.replace(/^[A-Z]+_/, '')).join(', ');
    const about = { redirectionTarget: 'inventory', requestId, storeId };
    const event = (to: string, at: number | null | undefined, title: string, text: string) =>
      at ? { id: `SYS-${requestId}-${title}`, to, at, title, text, about } : [];
    const asks = `${nameOf(requester)} asks to switch off ${names} at ${storeId}.`;
    const told = (verdict: string) =>
      `${nameOf(approver)} has ${verdict} the request for ${names} at ${storeId}.`;
    const hasFailed = request.status === 'FAILED' || request.status === 'FAILURE';
    return [
      event(approver, request.placedAt, 'Inventory Off request', asks),
      event(approver, extension?.at, 'Inventory Off extend request', asks),
      event(requester, request.approvedAt, 'Inventory Off request approved', told('approved')),
      event(requester, request.rejectedAt, 'Inventory Off request rejected', told('rejected')),
      event(
        refusal?.by ?? requester,
        refusal?.rejectedAt,
        'Inventory Off extend request rejected',
        told('rejected'),
      ),
      event(
        requester,
        hasFailed ? request.placedAt + 1 : null,
        'Failure to disable requested products',
        `${names} could not be switched off at ${storeId}.`,
      ),
    ].flat();
  });

/** Stores are notified of visits. */
const fromVisits = (): Event[] =>
  visits.told.map(({ to, at, visit: { visitId = '', storeId = '', visitorName } }) => ({
    id: `SYS-VISIT-${visitId}-${to}`,
    to,
    at,
    title: 'Store visit report',
    text: `${visitorName} has visited ${storeId}.`,
    about: { redirectionTarget: 'STOREBEAT', requestId: visitId, storeId },
  }));

/** Newest first. Notifications don't change when their request does. */
const inboxOf = (employeeCode: string) => {
  const { all, since } = inboxes;
  const events = [...fromChannels(), ...fromInventory(), ...rainModeNotices(), ...fromVisits()];
  for (const event of [...events, ...others(new Date(since))]) {
    const acknowledgement = event.at < since - HOUR ? 'READ' : 'DISPATCHED';
    if (!all.has(event.id)) all.set(event.id, { ...event, acknowledgement });
  }
  return [...all.values()].filter(({ to }) => to === employeeCode).sort((a, b) => b.at - a.at);
};

const recordOf = ({ id, to, at, title, text, ...rest }: Notification): SystemNotification => ({
  notificationId: id,
  recipients: [{ acknowledgement: rest.acknowledgement }],
  message: { title, messageDetail: text },
  createdDateTime: new Date(at).toISOString(),
  redirection: { redirectionParameters: rest.about },
});

const page = ({ employee, query }: Call) => {
  const words = (query.search ?? '').trim().toLowerCase();
  const found = inboxOf(employee.employeeCode).filter(({ title, text }) =>
    `${title} ${text}`.toLowerCase().includes(words),
  );
  return pageOf(found.map(recordOf), query);
};

const acknowledge = (
  { employee }: Call,
  ids: string[],
  acknowledgement: Notification['acknowledgement'],
) => {
  const concerned = inboxOf(employee.employeeCode).filter(({ id }) => ids.includes(id));
  for (const one of concerned) {
    if (one.acknowledgement !== 'READ') one.acknowledgement = acknowledgement;
  }
  return { acknowledged: concerned.length };
};

const own = (method: string, path: string, handler: Handler) =>
  route(
    'gateway',
    method,
    `/notification-service/v1/systemnotification-mgmt/user/{empId}/${path}`,
    asSelf(handler, 'empId'),
  );

export const notificationRoutes: Route[] = [
  own('GET', 'systemnotifications', page),
  own('GET', 'systemnotification/count', ({ employee }) => ({
    count: inboxOf(employee.employeeCode).filter((one) => one.acknowledgement !== 'READ').length,
  })),
  own('PATCH', 'systemnotifications/acknowledgement/delivered', (call) =>
    acknowledge(call, call.body as string[], 'DELIVERED'),
  ),
  own('PATCH', 'systemnotification/{notificationId}/acknowledgement/READ', (call) =>
    acknowledge(call, [call.params.notificationId], 'READ'),
  ),
];
