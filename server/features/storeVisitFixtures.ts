import dayjs from 'dayjs';
import utc from 'dayjs/plugin/utc';
import type { LinkedTask, Visit } from '../../app/features/storeVisits/records';
import { organisation, storeBy } from '../organisation';
import { sampleAttachments } from './documents';
import { tickets } from './helpDesk';
import { tasks } from './tasks';

dayjs.extend(utc);

/** A UTC date whose fields show Indian time. */
export const storeClock = (time: Date) => dayjs.utc(time).add(330, 'minute');

export type Manager = {
  empId: string;
  name: string;
  role: 'CM' | 'CBH';
  area: string;
  stores: string[];
  /** How many visits they made last week. */
  lastWeek: number;
};

const MAIN_DM = '10020';

const employee = (empId: string, role: Manager['role'], area: string, lastWeek: number) => {
  const found = organisation.people.find(({ employeeCode }) => employeeCode === empId);
  return { empId, name: found?.employeeName ?? '', role, area, stores: found?.storeId, lastWeek };
};

const managersOf = (): Manager[] => {
  const all = organisation.stores.map(({ storeId }) => storeId);
  /** Managers without a demo account. */
  const other = (
    empId: string,
    name: string,
    role: Manager['role'],
    area: string,
    first: number,
    lastWeek: number,
  ) => ({ empId, name, role, area, stores: all.slice(first, first + 5), lastWeek });
  return [
    employee(MAIN_DM, 'CM', 'Delhi NCR', 6),
    employee('10021', 'CM', 'Karnataka', 4),
    employee('10022', 'CM', 'Bengal', 45),
    employee('10030', 'CM', 'Punjab', 3),
    other('20001', 'Anil Dsouza', 'CM', 'Noida', 4, 2),
    other('20002', 'Bhavna Joshi', 'CM', 'Gurugram', 6, 5),
    other('20003', 'Chetan Rao', 'CM', 'Chennai', 12, 7),
    other('20004', 'Deepa Nair', 'CM', 'Odisha', 32, 1),
    other('20005', 'Eshan Malik', 'CM', 'Howrah', 29, 3),
    other('20006', 'Falguni Shah', 'CM', 'Jharkhand', 37, 8),
    employee('10040', 'CBH', 'All India', 5),
    other('20011', 'Gopal Iyer', 'CBH', 'South', 12, 2),
    other('20012', 'Hema Saxena', 'CBH', 'North', 0, 4),
    other('20013', 'Irfan Qureshi', 'CBH', 'East', 17, 1),
  ].map((one) => ({ ...one, stores: one.stores ?? [] }));
};

const WELL =
  'The counter was staffed early, orders left within eight minutes and guests were smiling.';
const BADLY =
  'Two riders waited for bags. The freezer seal is still torn, and nobody had called about it.';
const IDEAS = 'Pack the sauces the evening before.';

/** This store has no address. */
const NAMELESS = 'KRV91025';

export const visitFixtures = (now: Date) => {
  const managers = managersOf();
  const all: Visit[] = [];
  const today = storeClock(now).startOf('day');
  const lastMonday = today.subtract(((today.day() + 6) % 7) + 7, 'day');

  const add = (
    { empId, name, role, stores }: Manager,
    storeId: string,
    start: dayjs.Dayjs,
    fields: Partial<Visit> = {},
  ) => {
    const { address, latitude, longitude } = storeBy(storeId);
    const visit: Visit = {
      visitId: String(90101 + all.length),
      storeId,
      ...(storeId !== NAMELESS && { storeAddress: address }),
      visitorId: empId,
      visitorName: name,
      visitorRole: role,
      startTime: start.format(),
      endTime: start.add(35 + (all.length % 4) * 10, 'minute').format(),
      latitude: String(latitude),
      longitude: String(longitude),
      totalStoresAssociated: stores.length,
      geoFencingData: true,
      brightSpots: WELL,
      setbacksAndChallenges: BADLY,
      growthIdeas: all.length % 2 ? '' : IDEAS,
      privateNotes: '',
      attachments: [],
      associatedTasks: [],
      associatedTickets: [],
      ...fields,
    };
    all.push(visit);
  };

  const linkedTasks = tasks.all.slice(0, 2).map(
    ({ notificationId, message, recipients }): LinkedTask => ({
      taskId: notificationId,
      title: message?.title,
      assignees: recipients,
    }),
  );
  const { ticketId, title, ticketType } =
    tickets.all.find((one) => one.storeId === 'KRV66120' && one.ticketType === 'IT') ?? {};
  const ticket = { ticketId: ticketId ?? '', title: title ?? '', ticketType };
  const [photo, , guide, film] = sampleAttachments;

  for (const manager of managers) {
    const { stores, lastWeek } = manager;
    for (let index = 0; index < lastWeek; index++) {
      const start = lastMonday
        .add(index % 7, 'day')
        .add(9 * 60 + Math.floor(index / 7) * 80 + 5, 'minute');
      const isFirst = all.length === 0;
      add(manager, stores[index % stores.length], start, {
        ...(isFirst && {
          privateNotes: 'Meera could run a store of her own next year.',
          attachments: [photo, guide, film],
          associatedTasks: linkedTasks,
          associatedTickets: [ticket],
        }),
        ...(all.length === 1 && { geoFencingData: false }),
      });
    }
    for (const [index, hours] of [3, 35 * 24].entries()) {
      const start = storeClock(now).subtract(hours, 'hour');
      // Early on a Monday this would change last week's count.
      if (start.isBefore(lastMonday) || !start.isBefore(lastMonday.add(1, 'week'))) {
        add(manager, stores[index % stores.length], start);
      }
    }
  }

  const draftOwner = managers[1];
  add(draftOwner, draftOwner.stores[0], today.subtract(1, 'day').add(16, 'hour'), {
    endTime: '',
    brightSpots: 'Queue was short at four.',
    setbacksAndChallenges: '',
    growthIdeas: '',
    privateNotes: 'Ask about the rota.',
  });

  return {
    managers,
    all,
    nextId: 90101 + all.length,
    told: [] as { to: string; at: number; visit: Visit }[],
  };
};
