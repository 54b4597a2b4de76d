/*
 * Answers the app's checklist and geofencing requests: what is still to do, blank and half-filled
 * documents, saving, reports and store locations. The shared state `sent` holds what was
 * submitted; save and partialSave add to it through keep, and noteLocation records there whether
 * somebody stood near the store. For reading, dayFor prefers a submitted filling and otherwise
 * makes up a result from the age of the day; figuresOf averages this over stores, and the reports
 * build on that. A location has to be noted before the save that it should count for.
 */
import dayjs from 'dayjs';
import customParseFormat from 'dayjs/plugin/customParseFormat';
import type {
  ChecklistDocument,
  ChecklistSummary,
  GeofenceVerdict,
  Question,
  ReportList,
  ReportRow,
  SaveReply,
  Section,
  StoreLocation,
  StoresToFill,
  StoresWithScores,
  ToDoList,
  Trend,
} from '../../app/features/checklists/records';
import { refuseWith } from '../core/answer';
import { type Call, type Route, routesUnder } from '../core/router';
import { state } from '../core/state';
import { type Employee, organisation, storeBy } from '../organisation';
import { asSelf, storeFor } from './access';
import {
  type Checklist,
  catalogue,
  DAY,
  dayOf,
  headerOf,
  periodOf,
  template,
  toDoItem,
} from './checklistCatalogue';
import { answered, closing, questionsOf } from './checklistQuestions';

// Needed for dayjs(text, DAY): without the plugin, the format is ignored and the days below would
// be parsed by dayjs's default rules.
dayjs.extend(customParseFormat);

/**
 * In metres, like the result of distance. The app gets the same number with the fence that
 * noteLocation uses for its verdict.
 */
const RADIUS = 150;
const ALL_STORES = 'All Stores';
/**
 * Has to be a name in the catalogue, because the start state looks it up with find, which refuses
 * unknown names.
 */
const PARTLY_FILLED = 'Closing Checks';
const FILLED = 'Store Audit';

/** Completion in percent, from yesterday back. The 40 was filled outside the store. */
const HISTORY = [100, 100, 40, 0, 75];
/**
 * Has to equal an entry of HISTORY: dayFor recognises a filling from outside the store by this
 * percentage alone.
 */
const OUTSIDE = 40;
/** Nothing is known of earlier days, in which tests fill something themselves. */
const HISTORY_DAYS = 60;

interface Filling {
  checklistName: string;
  storeId: string;
  /**
   * The day that dayOf gives for the checklist, which need not be the day in the request.
   */
  date: string;
  /**
   * False for what partialSave stores section by section; such a filling counts as 50 percent.
   */
  isWhole: boolean;
  isNearStore: boolean;
  body: ChecklistDocument;
}

/** Half of the stores have a history that is shifted by a day. */
const isOdd = (storeId: string) => Number(storeId.slice(-1)) % 2 === 1;

/** Submitted checklists, latest last, and the positions of those filled outside the store. */
const sent = state((now) => {
  // Stores with an even last digit start with the first question of the first closing section
  // answered, so that there is something to resume.
  const partly = find(PARTLY_FILLED);
  const [{ sectionName, items }] = closing().sections ?? [];
  const [first, ...others] = items ?? [];
  const filled = [answered(first), ...others];
  const body = mergeSection(template(partly), { sectionName, items: filled });
  const fillings: Filling[] = organisation.stores
    .filter(({ storeId }) => !isOdd(storeId))
    .map(({ storeId }) => ({
      checklistName: PARTLY_FILLED,
      storeId,
      date: dayOf(partly, dayjs(now).format(DAY)),
      isWhole: false,
      isNearStore: true,
      body,
    }));
  // Outside is keyed by placeOf. A missing key means that no location was noted, and save then
  // takes the filling as near the store.
  return { start: now, fillings, outside: {} as Record<string, boolean> };
});

/**
 * A function declaration, like mergeSection, so that the state above can use both although they
 * stand below it.
 */
function find(name: string): Checklist {
  return (
    catalogue.all.find((one) => one.name === name) ?? refuseWith(404, 404, `No checklist ${name}`)
  );
}

/**
 * Swaps in the section with the same name and keeps the others and their order. A section whose
 * name the document lacks is dropped, not appended.
 */
function mergeSection(document: ChecklistDocument, section: Section): ChecklistDocument {
  const { sections = [], ...details } = document.ChecklistDetails;
  return {
    ...document,
    ChecklistDetails: {
      ...details,
      sections: sections?.map((one) => (one.sectionName === section.sectionName ? section : one)),
    },
  };
}

/** Negative for days that have begun since the demo data was made: nobody fills them by itself. */
const getAge = (date: string) => dayjs(sent.start).startOf('day').diff(dayjs(date, DAY), 'day');

/** What was filled in the period of this day, and not after it. */
const fillingsOf = (one: Checklist, storeId: string, asked: string) => {
  // Both sides of the comparison use the checklist's own day, so any day of a period finds the
  // fillings made in it up to then.
  const date = dayOf(one, asked);
  return sent.fillings.filter(
    (filling) =>
      filling.checklistName === one.name &&
      filling.storeId === storeId &&
      periodOf(one, filling.date) === periodOf(one, date) &&
      !dayjs(filling.date, DAY).isAfter(dayjs(date, DAY)),
  );
};

/** Some audits have more problems. */
const missesOf = (age: number) => (age < 2 ? 3 : 2);

/** A store's answers: all good except for what an audit has found. */
const fillByItself = (one: Checklist, age: number): ChecklistDocument => {
  const { ChecklistDetails, ...document } = template(one);
  const { items, sections } = ChecklistDetails;
  const misses = one.type === 'Audit' ? missesOf(age) : 0;
  // Runs on through items and then all sections, so the misses fall on the first questions of the
  // document. With 2 misses, questions 1 and 2 get 'No' and the third is answered well. The gate
  // questions are not counted.
  let count = 0;
  const fill = (question: Question) => {
    const isMissed = count++ < misses;
    return isMissed ? { ...question, inputValue: 'No' } : answered(question);
  };
  return {
    ...document,
    Header: headerOf(one, 'Completed'),
    ...(one.gate && { ConditionalQuestions: one.gate.map(answered) }),
    ChecklistDetails: {
      ...ChecklistDetails,
      ...(items && { items: items.map(fill) }),
      ...(sections && {
        sections: sections.map((each) => ({ ...each, items: each.items?.map(fill) })),
      }),
    },
  };
};

/**
 * What one store shows for a checklist on one day, whether it was submitted or made up. Without a
 * body, nothing was filled.
 */
interface Day {
  completionRate: number;
  isNearStore: boolean;
  body?: ChecklistDocument;
}

/**
 * Not near the store, so a single store without a filling turns the geoFencingStatus of the whole
 * group to false.
 */
const NOTHING: Day = { completionRate: 0, isNearStore: false };

const dayFor = (one: Checklist, storeId: string, date: string): Day => {
  const fillings = fillingsOf(one, storeId, date);
  // A whole filling wins over a later partial one: a repeated checklist that was submitted once
  // and begun again still counts as 100 here, while statusOf calls it Partial.
  const last = fillings.filter(({ isWhole }) => isWhole).at(-1) ?? fillings.at(-1);
  if (last) return { ...last, completionRate: last.isWhole ? 100 : 50 };
  const age = getAge(date);
  // Shortly after midnight, some were due yesterday.
  const isDue = age === 0 || date === dayOf(one, dayjs(sent.start).format(DAY));
  // Made-up results exist for past days alone. What is still due stays open for the user to fill,
  // except for the one checklist that is shown as done.
  if (age < 0 || age > HISTORY_DAYS || (isDue && one.name !== FILLED)) return NOTHING;
  // At age 1, a store ending in 0 reads index 0 and one ending in 1 reads index 1, both 100. At
  // age 3 they read index 2, the 40 from outside, and index 3, the 0. After five days the pattern
  // repeats.
  const completionRate =
    age === 0 ? 100 : HISTORY[(age - 1 + Number(isOdd(storeId))) % HISTORY.length];
  // The 0 in HISTORY stands for a day without any document, so no body may be made for it.
  if (!completionRate) return NOTHING;
  return {
    completionRate,
    isNearStore: completionRate !== OUTSIDE,
    body: fillByItself(one, age),
  };
};

const statusOf = (one: Checklist, storeId: string, date: string) => {
  // Partial fillings are looked for first, since dayFor would hide them behind a whole one.
  const fillings = fillingsOf(one, storeId, date);
  if (fillings.some(({ isWhole }) => !isWhole)) return 'Partial';
  return dayFor(one, storeId, date).completionRate === 100 ? 'Completed' : 'Not Complete';
};

// Scores

const isMet = ({ inputValue, values }: Question) => inputValue === values?.[0];

/**
 * The first of a question's values is the good answer. With scores of 5, 3 and 2 and a miss on the
 * second, this gives 7 of 10, which complianceOf turns into 70.
 */
const scoreOf = (body: ChecklistDocument) => {
  const questions = questionsOf(body.ChecklistDetails);
  const sum = (some: Question[]) =>
    some.reduce((total, { scoring }) => total + Number(scoring ?? 0), 0);
  return { overallScore: sum(questions.filter(isMet)), totalScore: sum(questions) };
};

/** Only audits have a score. */
const complianceOf = (one: Checklist, { body, completionRate }: Day) => {
  // Other checklists use their completion as compliance, so that both graphs have figures for
  // them.
  if (one.type !== 'Audit') return completionRate;
  if (!body) return 0;
  const { overallScore, totalScore } = scoreOf(body);
  return Math.round((overallScore / totalScore) * 100);
};

/** Audits are listed twice: with all questions, and by result. */
const asReport = (one: Checklist, body: ChecklistDocument): ChecklistDocument => {
  if (one.type !== 'Audit') return body;
  // Gives the points reached beside the possible ones: a question worth 5 has an inputScore of 5
  // if met and '0' if not.
  const all = questionsOf(body.ChecklistDetails).map((question) => ({
    ...question,
    inputScore: isMet(question) ? question.scoring : '0',
  }));
  return {
    ...body,
    scoreDetails: scoreOf(body),
    ChecklistDetails: {
      ...body.ChecklistDetails,
      sections: [
        { sectionName: 'All', items: all },
        { sectionName: 'Compliant', items: all.filter(isMet) },
        { sectionName: 'Non Compliant', items: all.filter((question) => !isMet(question)) },
      ],
    },
  };
};

// Who asks

const storesIn = (employee: Employee, ids: unknown): string[] => {
  // Accepts a single id, a list of ids, ids joined by commas, or nothing: 'A,B' and ['A', 'B']
  // both become two ids, and a missing value becomes an empty list.
  const given = [ids ?? []].flat().flatMap((id) => String(id).split(','));
  if (given.includes(ALL_STORES)) return employee.storeId;
  // Empty pieces, as from a trailing comma, are dropped before storeFor looks the ids up.
  return given.filter(Boolean).map((id) => storeFor(employee, id).storeId);
};

/**
 * Checklists marked isForManagers are left out for the role GDM. Any other role, even a missing
 * one, gets the whole catalogue.
 */
const listFor = (role: unknown) =>
  catalogue.all.filter(({ isForManagers }) => !isForManagers || role !== 'GDM');

/**
 * Without values the sum would be divided by zero, so an empty list of stores gives 0 instead of
 * NaN.
 */
const average = (values: number[]) =>
  values.length ? Math.round(values.reduce((sum, value) => sum + value, 0) / values.length) : 0;

/** The results of a checklist in several stores on a day. */
const figuresOf = (one: Checklist, stores: string[], date: string) => {
  // Percentages are averaged per store, not per question: one store at 100 and one at 50 give 75.
  const days = stores.map((storeId) => dayFor(one, storeId, date));
  return {
    completionRate: average(days.map((day) => day.completionRate)),
    complianceScore: average(days.map((day) => complianceOf(one, day))),
    geoFencingStatus: days.every((day) => day.isNearStore),
  };
};

// To do

const toDo = ({ employee, body }: Call) => {
  const stores = storesIn(employee, body.storeIds);
  return listFor(body.role).map((one) => {
    const statuses = stores.map((storeId) => statusOf(one, storeId, body.date));
    // Goes along with the item, so that the app knows in which stores there is something to
    // resume.
    const partial = stores.filter((_, index) => statuses[index] === 'Partial');
    // The check of the length matters, because every is true for an empty list and no stores would
    // otherwise mean Completed.
    const isDone = statuses.length > 0 && statuses.every((status) => status === 'Completed');
    // One partial store makes the item Partial. A mix of completed and untouched stores stays Not
    // Complete.
    const status = isDone ? 'Completed' : partial.length ? 'Partial' : 'Not Complete';
    return toDoItem(one, status, partial);
  });
};

const summary = (call: Call): ChecklistSummary => {
  const { employee, body } = call;
  // This role gets the figures of the whole catalogue; other roles get what is pending for them.
  if (body.role === 'CH') {
    const stores = storesIn(employee, body.storeIds);
    const items = catalogue.all.map((one) => ({
      checklistName: one.name,
      ...figuresOf(one, stores, body.date),
    }));
    return { items };
  }
  // The total counts completed items too, so it has to be taken before they are filtered out.
  const all = toDo(call);
  const list = all
    .filter(({ currentStatus }) => currentStatus !== 'Completed')
    .map(({ id, ...item }) => item);
  return { pendingCount: list.length, totalCount: all.length, list };
};

const master = ({ employee, query }: Call) => {
  // The store found is not used further, as the blank document is the same for all stores.
  storeFor(employee, query.storeId);
  return template(find(query.checklistName));
};

const resume = (call: Call) => {
  const { storeId, checklistName, date } = call.query;
  // Comes first, so that its lookups can refuse the request before any filling is read.
  const blank = master(call);
  const one = find(checklistName);
  const partial = fillingsOf(one, storeId, date).find(({ isWhole }) => !isWhole);
  // The stored body still has the header of the blank it was started from, so the header is made
  // anew.
  return partial ? { ...partial.body, Header: headerOf(one, 'Partial') } : blank;
};

// Sending

/** Local addresses of phones are invalid here. */
const checkFiles = (value: unknown): void => {
  if (typeof value === 'string' && /^(file|blob|content):/.test(value)) {
    refuseWith(400, 400, `The file is missing: ${value}`);
  }
  // Goes down through objects and lists alike, so a file is found at any depth, for example in an
  // answer within a section.
  if (value && typeof value === 'object') Object.values(value).forEach(checkFiles);
};

const received = ({ employee, body }: Call) => {
  const { checklistBody, date } = body;
  // A body without a header ends in the 404 of find, like an unknown name.
  const one = find(checklistBody?.Header?.ChecklistName);
  const { storeId } = storeFor(employee, body.storeId);
  checkFiles(checklistBody);
  return { one, storeId, date: dayOf(one, date), document: checklistBody as ChecklistDocument };
};

/**
 * Has neither day nor employee in it: the last verdict for a store and checklist holds until the
 * next one.
 */
const placeOf = (storeId: string, checklistName: string) => `${storeId} ${checklistName}`;

/**
 * Replaces among the fillings of the same store, checklist and period up to this day; later ones
 * stay. The new one goes to the end, because dayFor takes the last as the latest.
 */
const keep = (filling: Filling, replaces: (other: Filling) => boolean) => {
  const { checklistName, storeId, date } = filling;
  const replaced = fillingsOf(find(checklistName), storeId, date).filter(replaces);
  sent.fillings = [...sent.fillings.filter((other) => !replaced.includes(other)), filling];
};

const save = (call: Call): SaveReply => {
  const { one, storeId, date, document } = received(call);
  // Reads the verdict that noteLocation left. Without one, the filling counts as near the store.
  const isNearStore = !sent.outside[placeOf(storeId, one.name)];
  // A whole filling removes the partial one it grew from. Earlier whole ones go too unless the
  // checklist is repeated, in which case each submission is kept.
  keep(
    { checklistName: one.name, storeId, date, isWhole: true, isNearStore, body: document },
    ({ isWhole }) => !isWhole || !one.isRepeated,
  );
  return {
    success: true,
    description: `Submitted for ${storeId} at ${dayjs(call.now).format('hh:mm A')}`,
  };
};

const partialSave = (call: Call): SaveReply => {
  const { one, storeId, date, document } = received(call);
  const fillings = fillingsOf(one, storeId, date);
  // A finished checklist must not become Partial again by a late partial save. Repeated ones may
  // be started anew.
  const isDone = !one.isRepeated && statusOf(one, storeId, date) === 'Completed';
  // Takes one section per request; further sections in the body are ignored.
  const [section] = document.ChecklistDetails.sections ?? [];
  if (isDone || !section) return { success: true, description: 'Nothing to save' };
  // Builds on what was saved before, so sections from earlier requests survive. The first partial
  // save starts from the blank.
  const before = fillings.find(({ isWhole }) => !isWhole)?.body ?? template(one);
  const body = { ...mergeSection(before, section), ExecuterDatails: document.ExecuterDatails };
  keep(
    { checklistName: one.name, storeId, date, isWhole: false, isNearStore: true, body },
    ({ isWhole }) => !isWhole,
  );
  return { success: true, description: 'Saved' };
};

// Reports

const lastFilled = (one: Checklist, stores: string[], date: string) => {
  // Looks back five days at most, today included, and returns undefined if nothing was filled in
  // them.
  for (let back = 0; back < HISTORY.length; back++) {
    const day = dayjs(date, DAY).subtract(back, 'day').format(DAY);
    const [last] = stores.flatMap((storeId) => fillingsOf(one, storeId, day)).reverse();
    // A filling may have been made earlier in the period than the day looked at, so its own date
    // comes first. Made-up days have no filling and give the day itself.
    if (figuresOf(one, stores, day).completionRate) return last?.date ?? day;
  }
};

const reportList = ({ employee, body }: Call): ReportList => {
  const stores = storesIn(employee, body.storeIds);
  return {
    list: listFor(body.role).map((one) => ({
      id: one.name,
      checklistName: one.name,
      checklistType: one.type,
      lastFilledDate: lastFilled(one, stores, body.date),
      completionRate: figuresOf(one, stores, body.date).completionRate,
    })),
  };
};

const graph = ({ employee, body }: Call): Trend => {
  const one = find(body.checklistName);
  const stores = storesIn(employee, body.storeIds);
  // Six days with the asked one first, then backwards. Both lists below keep this order.
  const days = Array.from({ length: 6 }, (_, back) =>
    figuresOf(one, stores, dayjs(body.date, DAY).subtract(back, 'day').format(DAY)),
  );
  return {
    completionList: days.map(({ completionRate, geoFencingStatus }) => ({
      completionRate,
      geoFencingStatus,
    })),
    complianceList: days.map(({ complianceScore }) => ({ complianceScore })),
    averageCompletion: average(days.map(({ completionRate }) => completionRate)),
    averageCompliance: average(days.map(({ complianceScore }) => complianceScore)),
  };
};

const filled = ({ employee, query }: Call) => {
  const one = find(query.checklistName);
  // Shows one document, so the first store is taken if several are given.
  const [storeId] = storesIn(employee, query.storeId);
  const { body } = dayFor(one, storeId, query.date);
  return body && asReport(one, body);
};

const COMPLIANT_FROM = 75;

const storesWithScores = ({ employee, body }: Call): StoresWithScores => {
  const one = find(body.checklistName);
  // Each store is rated as a group of one, which gives its own figures instead of an average.
  const rows = storesIn(employee, body.storeIds).map((storeId): ReportRow => {
    const { completionRate, complianceScore } = figuresOf(one, [storeId], body.date);
    return {
      id: storeId,
      storeId,
      storeAddress: storeBy(storeId).storeAddress,
      lastFilledDate: lastFilled(one, [storeId], body.date),
      completionRate,
      complianceScore,
    };
  });
  const isDone = ({ completionRate }: ReportRow) => completionRate === 100;
  const isFilled = ({ completionRate }: ReportRow) => Number(completionRate) > 0;
  const isCompliant = ({ complianceScore }: ReportRow) => Number(complianceScore) >= COMPLIANT_FROM;
  // The first two lists split all rows, the last two just those with something filled. A store at
  // 0 percent is not completed but appears in neither compliance list; one at exactly 75 is
  // compliant.
  return {
    completedList: rows.filter(isDone),
    notCompletedList: rows.filter((row) => !isDone(row)),
    complianceList: rows.filter((row) => isFilled(row) && isCompliant(row)),
    notComplianceList: rows.filter((row) => isFilled(row) && !isCompliant(row)),
  };
};

const storesToFill = ({ employee, body }: Call): StoresToFill => {
  const one = find(body.checklistName);
  // A repeated checklist can be filled again, so its stores stay in the list after a submission.
  const stores = storesIn(employee, body.storeIds)
    .filter((storeId) => one.isRepeated || statusOf(one, storeId, body.date) !== 'Completed')
    .map((storeId) => ({ storeId, address: storeBy(storeId).address }));
  return { notCompletedList: { stores } };
};

// Places

const storeLocation = ({ employee, query }: Call): StoreLocation => {
  const { storeId, latitude, longitude } = storeFor(employee, query.storeId);
  const checklist = catalogue.all.filter(({ isFenced }) => isFenced).map(({ name }) => name);
  const fence = { storeId, checklist, latitude, longitude, radius: RADIUS };
  return { data: [fence] };
};

/** In metres; precise enough for a few kilometres. */
export const distance = (
  store: { latitude: number; longitude: number },
  latitude: unknown,
  longitude: unknown,
) => {
  // Metres for one degree, so 0.001 degrees north are about 111 metres. A degree east shrinks with
  // the cosine of the latitude: at 60 degrees it is half as long.
  const METRES = 111_195;
  const north = Number(latitude) - store.latitude;
  const east = Number(longitude) - store.longitude;
  return METRES * Math.hypot(north, east * Math.cos((store.latitude * Math.PI) / 180));
};

const noteLocation = ({ employee, body }: Call): GeofenceVerdict => {
  const [storeId] = storesIn(employee, body.storeId);
  const { taskLocationLatitude, taskLocationLongitude } = body;
  const metres = distance(storeBy(storeId), taskLocationLatitude, taskLocationLongitude);
  // The edge itself still counts as near. Missing coordinates give NaN, and the comparison is then
  // false, which means outside.
  const radiusSatisfied = metres <= RADIUS;
  sent.outside[placeOf(storeId, body.checklistName)] = !radiusSatisfied;
  return { radiusSatisfied };
};

const { get, post } = routesUnder('adapter', '/v1');

/**
 * Both geofencing posts share noteLocation, so the later call overwrites the verdict of the
 * earlier one.
 */
export const checklistRoutes: Route[] = [
  post('checklists/toDoList', (call): ToDoList => ({ list: toDo(call) })),
  post('checklists/summary', summary),
  get('checklists/master', master),
  get('checklists/resume', resume),
  post('checklists/save', save),
  post('checklists/partialSave', partialSave),
  post('checklists/reportList', reportList),
  post('checklists/graph', graph),
  get('checklists/filled', filled),
  post('checklists/StoreIdsWithScores', storesWithScores),
  post('checklists/storeIds', storesToFill),
  get('geofencing/geoConfigData', storeLocation),
  post('geofencing/geoFencingData', asSelf(noteLocation, 'empId')),
  post('geofencing/update/geoFencingData', asSelf(noteLocation, 'empId')),
];
