/*
 * Serves the gateway's announcement routes: listing, counting, marking as read, creating, editing
 * and deleting. The handlers share one list, `announcements.all`, and change its entries in place.
 * Deleting only sets a status, so the sender and those who have read the announcement still find
 * it. New entries must be appended at the end, because the next id is taken from the last one.
 */
import type {
  Announcement,
  AnnouncementPage,
  NewAnnouncement,
  Recipient,
} from '../../app/features/announcements/records';
import { refuseWith } from '../core/answer';
import { clock } from '../core/clock';
import { pageOf } from '../core/paging';
import { type Call, type Handler, type Route, route } from '../core/router';
import { state } from '../core/state';
import { type Employee, findEmployee } from '../organisation';
import { asSelf, denied } from './access';
import { announcementFixtures, recipientOf } from './announcementFixtures';
import { peopleIn, receivedBy } from './recipients';

const announcements = state(announcementFixtures);

const isRead = ({ acknowledgement }: Recipient) => acknowledgement === 'READ';

/** A deleted announcement stays in the inbox of those who have read it. */
const inboxOf = (employee: Employee) =>
  receivedBy(announcements.all, employee).filter(
    ({ status, recipients: [own] = [] }) => status !== 'DELETED' || isRead(own),
  );

const createdBy = ({ employeeCode }: Employee) =>
  announcements.all.filter(({ sender }) => sender?.senderId === employeeCode);

/**
 * Without a creation time an announcement counts as the oldest possible.
 */
const timeOf = ({ createdDateTime }: Announcement) => new Date(createdDateTime ?? 0).getTime();

/**
 * Any `listtype` other than "created" gives the inbox. A blank search matches every announcement
 * that has a title or a text.
 */
const page = ({ employee, query }: Call): AnnouncementPage & { numberOfElements: number } => {
  const words = query.search.trim().toLowerCase();
  const list = query.listtype === 'created' ? createdBy(employee) : inboxOf(employee);
  // `filter` has made a new array, so sorting it newest first leaves the order of the shared list
  // alone, on which the ids depend.
  const found = list
    .filter(({ message }) =>
      [message?.title, message?.messageDetail].some((text) => text?.toLowerCase().includes(words)),
    )
    .sort((a, b) => timeOf(b) - timeOf(a));
  const answer = pageOf(found, query);
  // Counts the entries on this page, not all that were found.
  return { ...answer, numberOfElements: answer.content.length };
};

/**
 * The checks rely on `refuseWith` throwing, as nothing else keeps the code from going on. This
 * route isn't wrapped in `asSelf`, so the sender is compared with the signed-in employee here.
 */
const create: Handler = ({ employee, body }) => {
  const { message, sender, recipients, recipientCriteria } = body as Partial<NewAnnouncement>;
  if (!message?.title?.trim() || !message.messageDetail?.trim()) {
    refuseWith(400, 400, 'An announcement needs a title and a description');
  }
  if (sender?.senderId !== employee.employeeCode) return denied();
  const named = (recipients ?? []).map(
    ({ recipientId }) =>
      findEmployee(recipientId) ?? refuseWith(400, 400, `Nobody is called ${recipientId}`),
  );
  // Named recipients take precedence; the criteria count only if nobody is named. A single unknown
  // code has already refused the whole announcement by now.
  const people = named.length || !recipientCriteria ? named : peopleIn(employee, recipientCriteria);
  if (people.length === 0) refuseWith(400, 400, 'There is nobody to send this announcement to');
  // Deleted entries stay in the list, so their ids aren't given out again. After the fixtures,
  // which end at 6040, the first new id is 6041.
  const created: Announcement = {
    notificationId: Number(announcements.all.at(-1)?.notificationId ?? 6000) + 1,
    message,
    sender,
    recipients: people.map(recipientOf),
    status: 'SUBMITTED',
    createdDateTime: clock.now().toISOString(),
  };
  announcements.all.push(created);
  return created;
};

/**
 * Compares as text, since stored ids are numbers while those from a path or query are strings.
 */
const isNamed = (id: unknown) => (one: Announcement) => String(one.notificationId) === String(id);
const gone = () => refuseWith(404, 404, 'This announcement no longer exists');

/**
 * Returns the stored object itself, so callers change the list through it. A deleted announcement
 * is refused as gone before the sender is checked, even for its own sender.
 */
const ownOne = (employee: Employee, id: unknown): Announcement => {
  const found = announcements.all.find(isNamed(id));
  if (!found || found.status === 'DELETED') return gone();
  return found.sender?.senderId === employee.employeeCode ? found : denied();
};

/** Opening one's own announcement doesn't mark it as read. */
const markRead: Handler = ({ employee, params }) => {
  // The first recipient is taken as the employee's own entry, as in `inboxOf`. The inbox is asked
  // before the created ones, so a sender who is also a recipient does get marked.
  const [own] = inboxOf(employee).find(isNamed(params.announcementId))?.recipients ?? [];
  if (own) own.acknowledgement = 'READ';
  else if (!createdBy(employee).some(isNamed(params.announcementId))) return gone();
  return { acknowledgement: 'READ' };
};

const at = (method: string, path: string, handler: Handler) =>
  route('gateway', method, `/notification-service/v1/announcement-mgmt/${path}`, handler);
/**
 * For paths that carry the employee code as `empId`. Deleting names it in the query as
 * `employeeCode` instead and therefore uses `asSelf` directly.
 */
const ofSelf = (method: string, path: string, handler: Handler) =>
  at(method, `user/{empId}/${path}`, asSelf(handler, 'empId'));

/**
 * The unread count needs no check for deleted announcements: those left in an inbox have been
 * read.
 */
export const announcementRoutes: Route[] = [
  ofSelf('GET', 'announcements', page),
  ofSelf('GET', 'announcements/count', ({ employee }) => ({
    count: inboxOf(employee).filter(({ recipients: [own] = [] }) => !isRead(own)).length,
  })),
  ofSelf('PATCH', 'announcement/{announcementId}/acknowledgement/READ', markRead),
  ofSelf('PUT', 'edit/announcement', ({ employee, body }) => {
    const announcement = ownOne(employee, body.announcementID);
    // Only a literal `true` makes it mandatory; anything else clears the flag. The title, text and
    // attachments are kept.
    announcement.message = { ...announcement.message, isMandatory: body.status === true };
    return announcement;
  }),
  at('POST', 'announcement', create),
  at(
    'DELETE',
    'announcement',
    asSelf(({ employee, query }) => {
      ownOne(employee, query.announcementId).status = 'DELETED';
      return { message: 'Deleted' };
    }, 'employeeCode'),
  ),
];
