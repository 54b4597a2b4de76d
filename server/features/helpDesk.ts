/*
 * Builds tickets for each store, keeps them in one shared list and answers list and count requests
 * from it. Tickets fall into two systems: type IT belongs to `zeph`, the other two types to `msd`.
 * Lists and counts share one search, so both follow the store and the search words, while only
 * lists filter by status. Other code adds tickets through `raise`, and later requests then find
 * them in the same list.
 */
import type { Ticket, TicketCount, TicketPage } from '../../app/features/helpDesk/state';
import { minutesFrom } from '../core/clock';
import { pageOf } from '../core/paging';
import { type Call, type Fields, type Handler, type Route, route } from '../core/router';
import { state } from '../core/state';
import { organisation } from '../organisation';
import { asSelf, storeFor } from './access';

export type TicketType = 'IT' | 'MAINTENANCE' | 'QUALITY';
export type StoredTicket = Ticket & {
  ticketType: TicketType;
  storeId: string;
  /** The submitted form. */
  form?: Fields;
};

const SUBJECTS: Record<TicketType, string[]> = {
  IT: ['Billing counter does not print', 'No network at the counter', 'Order screen stays dark'],
  MAINTENANCE: ['Oven does not heat', 'Chiller leaks', 'Shutter is stuck', 'Tube light flickers'],
  QUALITY: ['Cheese has an odd smell', 'Buns came crushed', 'Sauce pouches leak'],
};

/**
 * In minutes, to fit `minutesFrom`. The generated ticket of index 2 is created 2 × 1440 + 95 =
 * 2975 minutes before now and updated 75 minutes after that.
 */
const DAY = 24 * 60;

/** UTC without a zone, as in the original systems. */
const write = (time: Date) => time.toISOString().slice(0, 19);

/**
 * The number is the store id without its first three characters, then the index with at least two
 * digits: `KRV66120` and index 3 give 6612003. IT and the other types are counted separately, so
 * one number can occur in both systems; the prefix of `ticketId` tells them apart.
 */
const ticketOf = (storeId: string, ticketType: TicketType, index: number): StoredTicket => {
  const number = `${storeId.slice(3)}${String(index).padStart(2, '0')}`;
  return {
    id: Number(number),
    ticketId: `${ticketType === 'IT' ? 'ZEPH' : 'MSD'}-${number}`,
    // Some tickets have no number yet.
    caseNumber: ticketType === 'IT' || index === 1 ? null : `CAS-${number}`,
    ticketType,
    storeId,
  };
};

const ticketsOf = (storeId: string, now: Date): StoredTicket[] => {
  const ticket = (ticketType: TicketType, index: number, ticketStatus: string): StoredTicket => {
    const subjects = SUBJECTS[ticketType];
    return {
      ...ticketOf(storeId, ticketType, index),
      title: subjects[index % subjects.length],
      ticketStatus,
      created_timestamp: write(minutesFrom(now, -DAY * index - 95)),
      updated_timestamp: write(minutesFrom(now, -DAY * index - 20)),
    };
  };
  // Index 0 is the newest. The first `open` tickets are open, the last `cancelled` ones cancelled
  // and those between resolved: 25, 12 and 4 give 0 to 11 open, 12 to 20 resolved and 21 to 24
  // cancelled.
  const list = (
    count: number,
    open: number,
    cancelled: number,
    typeOf: (index: number) => TicketType,
  ) =>
    Array.from({ length: count }, (_, index) => {
      const isCancelled = index >= count - cancelled;
      return ticket(
        typeOf(index),
        index,
        index < open ? 'OPEN' : isCancelled ? 'CANCELLED' : 'RESOLVED',
      );
    });
  return [
    ...list(25, 12, 4, (index) => (index % 3 === 2 ? 'QUALITY' : 'MAINTENANCE')),
    ...list(11, 4, 2, () => 'IT'),
  ];
};

/** The tickets of all stores, newest first in each store. */
export const tickets = state((now) => ({
  all: organisation.stores.flatMap(({ storeId }) => ticketsOf(storeId, now)),
}));

const isOfIt = ({ ticketType }: Pick<StoredTicket, 'ticketType'>) => ticketType === 'IT';

/** Adds a ticket that somebody has filled a form for. */
export const raise = (
  storeId: string,
  ticketType: TicketType,
  form: Fields,
  now: Date,
): StoredTicket => {
  const isAlike = (one: StoredTicket) =>
    one.storeId === storeId && isOfIt(one) === isOfIt({ ticketType });
  // The next index is the number of tickets the store already has in the same system, so this must
  // run before the new ticket is added. Generated tickets use 0 to 24 and 0 to 10; the first
  // raised ones therefore get 25 or 11.
  const { ticketId, ...rest } = ticketOf(storeId, ticketType, tickets.all.filter(isAlike).length);
  const ticket: StoredTicket = {
    ...rest,
    ticketId,
    // People look for the number that they were told.
    caseNumber: isOfIt({ ticketType }) ? null : ticketId,
    // Maintenance forms have no title.
    title: form.title ?? form.description,
    ticketStatus: 'OPEN',
    created_timestamp: write(now),
    updated_timestamp: write(now),
    form,
  };
  // Added at the front because lists keep the order of this array, newest first.
  tickets.all.unshift(ticket);
  return ticket;
};

type System = 'zeph' | 'msd';

const find = (system: System, { employee, params, query }: Call) => {
  const { storeId } = storeFor(employee, params.storeId);
  const words = (query.search ?? '').trim().toLowerCase();
  // A ticket without a case number can still match by title or ticket id, since the optional call
  // passes over null.
  return tickets.all.filter(
    (ticket) =>
      ticket.storeId === storeId &&
      isOfIt(ticket) === (system === 'zeph') &&
      [ticket.title, ticket.ticketId, ticket.caseNumber].some((text) =>
        text?.toLowerCase().includes(words),
      ),
  );
};

const page =
  (system: System): Handler =>
  (call): TicketPage => {
    const { status } = call.query;
    // The status is applied before paging, so that pages are cut from matching tickets only.
    const found = find(system, call).filter((one) => !status || one.ticketStatus === status);
    return pageOf(found, call.query);
  };

const count =
  (system: System): Handler =>
  (call): TicketCount => {
    const found = find(system, call);
    const having = (status: string) =>
      found.filter(({ ticketStatus }) => ticketStatus === status).length;
    return {
      all: found.length,
      open: having('OPEN'),
      resolved: having('RESOLVED'),
      cancelled: having('CANCELLED'),
    };
  };

const ofStore = (path: string, handler: Handler) =>
  route('gateway', 'GET', `/helpdesk-service/v1/store/{storeId}/${path}`, handler);

export const helpDeskRoutes: Route[] = [
  ofStore('zeph/list', page('zeph')),
  ofStore('user/{userId}/msd/list', asSelf(page('msd'))),
  ofStore('zeph/count', count('zeph')),
  ofStore('msd/count', count('msd')),
];
