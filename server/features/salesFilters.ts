import type * as Sales from '../../app/features/sales/records';
import { type Route, route } from '../core/router';
import { type Employee, type Store, storesOf } from '../organisation';
import { asSelf } from './access';
import { DAY, dayText, HOUR, storeTime } from './orders';
import { subordinatesOf } from './recipients';
import { SLOTS } from './salesCards';

const grouped = (stores: Store[], level: 'region' | 'circle' | 'city') =>
  [...new Set(stores.map((store) => store[level]))].map(
    (name) => [name, stores.filter((store) => store[level] === name)] as const,
  );

/** The organisation's order, neither by id nor by name. */
const regionsOf = (employee: Employee): Sales.Region[] => {
  const regions: Sales.Region[] = grouped(storesOf(employee), 'region').map(([region, within]) => ({
    region,
    circleDetailList: grouped(within, 'circle').map(([circle, inCircle]) => ({
      circle,
      cityDetailList: grouped(inCircle, 'city').map(([city, inCity]) => ({
        city,
        storeDataList: inCity.map(({ storeId, storeDesc, storeAddress }) => ({
          storeId,
          storeDesc,
          storeAddress,
        })),
      })),
    })),
  }));
  // Only the head office sees the region that has no stores yet.
  return employee.appRole === 'Corp User' ? [...regions, { region: 'West' }] : regions;
};

const managersOf = (employee: Employee): Sales.Manager[] =>
  subordinatesOf(employee).map((one, index) => ({
    id: index + 1,
    employeeCode: one.employeeCode,
    name: one.employeeName,
    role: one.appRole,
    stores: one.storeId.map((storeId) => ({ storeId })),
  }));

/** "07:00 am"; the end of the day is 11:59 pm. */
const clockText = (minutes: number) => {
  const [hour, minute] = minutes === 24 * 60 ? [23, 59] : [Math.floor(minutes / 60), minutes % 60];
  const parts = [hour % 12 || 12, minute].map((part) => String(part).padStart(2, '0'));
  return `${parts.join(':')} ${hour < 12 ? 'am' : 'pm'}`;
};

/** The business day continues after midnight until the stores open at ten. */
const businessDay = (now: Date) => {
  const time = storeTime(now);
  const hour = Math.floor((time % DAY) / HOUR);
  return dayText(hour > 3 && hour < 10 ? time - DAY : time);
};

const slotsOf = (day: string, now: Date): Sales.TimeSlot[] => {
  const minutes = Math.floor((storeTime(now) - Date.parse(day)) / 60_000);
  const isOver = minutes >= 24 * 60;
  const tillNow = { label: 'Till Current', startTime: '12:00 am', endTime: clockText(minutes) };
  const begun = SLOTS.filter(([, start]) => start * 60 <= minutes);
  return [
    ...(isOver ? [] : [tillNow]),
    ...begun.map(([label, start, end]) => ({
      label,
      startTime: clockText(start * 60),
      endTime: clockText(end * 60),
    })),
  ].map((slot, index) => ({ id: index + 1, ...slot }));
};

const datesAt = (now: Date): Sales.DateList => {
  const today = Date.parse(businessDay(now));
  const days = Array.from({ length: 8 }, (_, index) => dayText(today - index * DAY));
  return {
    timeSlots: Object.fromEntries(
      days.map((day) => [day.split('-').reverse().join('-'), slotsOf(day, now)]),
    ),
  };
};

export const salesFilterRoutes: Route[] = [
  route(
    'adapter',
    'GET',
    '/v1/sales/filter/filterbyregion',
    asSelf(({ employee }) => ({ regionDetailList: regionsOf(employee) }), 'employeeId'),
  ),
  route(
    'adapter',
    'GET',
    '/v1/sales/filter/filterbymanager',
    asSelf(({ employee }) => ({ list: managersOf(employee) }), 'employeeCode'),
  ),
  route('adapter', 'GET', '/v1/sales/filter/timeslots', ({ now }) => datesAt(now)),
];
