import dayjs from 'dayjs';
import type {
  ChecklistDetails,
  ChecklistDocument,
  ChecklistHeader,
  Question,
  ToDoItem,
} from '../../app/features/checklists/records';
import { minutesFrom } from '../core/clock';
import { state } from '../core/state';
import {
  audit,
  closing,
  everyTypeFlat,
  everyTypeInSections,
  foodSafety,
  longFlat,
  longInSections,
  oneLook,
  pestControl,
  yesNo,
} from './checklistQuestions';

/**
 * Serves both to write dates and to read them back in `periodOf`, so the two can't drift apart.
 */
export const DAY = 'DD-MM-YYYY';

export interface Checklist {
  /**
   * Also used as the `id` of the to-do item, so it has to be unique in the catalogue.
   */
  name: string;
  type: 'Checklist' | 'Audit';
  frequency: string;
  /** The time from which it can be filled; any time if unset. */
  start?: Date;
  end?: Date;
  allowsLate: boolean;
  /** Can be filled several times a day. */
  isRepeated: boolean;
  isForManagers: boolean;
  /** Can be submitted only in the store. */
  isFenced: boolean;
  /**
   * A function, so that each template gets question objects of its own and filling one in can't
   * alter another.
   */
  questions: () => ChecklistDetails;
  gate?: Question[];
}

/**
 * `fields` is spread last and so overrides the defaults.
 */
const checklist = (
  name: string,
  questions: Checklist['questions'],
  fields: Partial<Checklist> = {},
): Checklist => ({
  name,
  questions,
  type: 'Checklist',
  frequency: 'Daily',
  allowsLate: false,
  isRepeated: false,
  isForManagers: false,
  isFenced: false,
  ...fields,
});

/**
 * The id is set by hand, after the spread, because these questions don't pass through the
 * numbering that the others get.
 */
const gate: Question[] = [{ ...yesNo('Was there any sign of pests today?'), id: 'G1' }];

export const catalogue = state((now) => {
  // Offsets in minutes; negative ones lie in the past. Between -240 and -30 the window closed half
  // an hour before `now`, and from 1 to 120 it has yet to open.
  const between = (start: number, end: number) => ({
    start: minutesFrom(now, start),
    end: minutesFrom(now, end),
  });
  return {
    all: [
      checklist('Kitchen Opening', everyTypeFlat),
      checklist('Store Readiness', everyTypeInSections),
      checklist('Food Safety & Hygiene', foodSafety, { isFenced: true }),
      checklist('Pest Control', pestControl, { gate }),
      checklist('Closing Checks', closing, between(-60, 360)),
      checklist('Evening Rush', oneLook('Who leads the shift?'), between(150, 480)),
      checklist('Shift Handover', oneLook('Handed over to'), between(1, 120)),
      checklist('Oil Temperature', oneLook('Temperature of the fryer'), {
        isRepeated: true,
        frequency: 'Hourly',
      }),
      checklist('Morning Briefing', oneLook('Topics'), between(-240, -30)),
      checklist('Waste Register', oneLook('Thrown away (kg)'), {
        ...between(-300, -60),
        allowsLate: true,
      }),
      checklist('Annual Stocktake', longFlat, { frequency: 'Yearly' }),
      checklist('Full Store Inspection', longInSections, { frequency: 'Quarterly' }),
      checklist('Store Audit', audit, { type: 'Audit', frequency: 'Monthly' }),
      checklist('Surprise Audit', audit, {
        type: 'Audit',
        frequency: 'Monthly',
        isForManagers: true,
      }),
    ],
  };
});

const write = (time: Date | undefined, pattern: string) =>
  time ? dayjs(time).format(pattern) : 'NA';

const MOMENT = `${DAY} hh:mm A`;

/** The day that a checklist belongs to, if it is requested on another day. */
export const dayOf = ({ start }: Checklist, asked: string) =>
  start ? dayjs(start).format(DAY) : asked;

/**
 * Frequencies without an entry, such as Daily and Hourly, use the date itself. A week is named by
 * its Monday: Wednesday is day 3, and (3 + 6) % 7 goes back 2 days, while Sunday goes back 6.
 * Quarters count from zero, so September 2026 gives '2-2026' and October '3-2026'.
 */
const PERIODS: Record<string, (day: dayjs.Dayjs) => string> = {
  Weekly: (day) => day.subtract((day.day() + 6) % 7, 'day').format(DAY),
  Monthly: (day) => day.format('MM-YYYY'),
  Quarterly: (day) => `${Math.floor(day.month() / 3)}-${day.year()}`,
  Yearly: (day) => day.format('YYYY'),
};

/** A checklist has one record for each period, whatever the day on which it is filled. */
export const periodOf = ({ frequency }: Checklist, date: string) =>
  PERIODS[frequency]?.(dayjs(date, DAY)) ?? date;

export const headerOf = (one: Checklist, CurrentStatus: string): ChecklistHeader => ({
  ChecklistName: one.name,
  StartDate: write(one.start, MOMENT),
  CutOffDate: write(one.end, MOMENT),
  ProcessPostCutOff: one.allowsLate ? 'Allow' : 'NA',
  CheckListType: one.type,
  CurrentStatus,
});

/**
 * The key `ConditionalQuestions` is absent, not undefined, if there is no gate.
 */
export const template = (one: Checklist): ChecklistDocument => ({
  Header: headerOf(one, 'Not Complete'),
  ChecklistDetails: one.questions(),
  ...(one.gate && { ConditionalQuestions: one.gate }),
});

export const toDoItem = (
  one: Checklist,
  currentStatus: string,
  partialStores: string[],
): ToDoItem => ({
  id: one.name,
  checklistName: one.name,
  frequency: one.frequency,
  isMultiRecordsAllowed: one.isRepeated ? 'Checked' : 'NA',
  currentStatus,
  startDate: write(one.start, MOMENT),
  cutOffDate: write(one.end, MOMENT),
  startTime: write(one.start, 'hh:mm A'),
  cutOffTime: write(one.end, 'hh:mm A'),
  processPostCutOff: one.allowsLate ? 'Allow' : 'NA',
  partialStores,
});
