import { AppConstants } from '@/core/constants';
import { type AppAction, getStore } from '@/core/store';
import { callServer } from '@/network/restService';
import { isTyped, openDraft } from '@/state/drafts';
import { type Answers, handOver, isFlat, keysOf, mergeSections, receiveDocument } from './document';
import { convertBase64ImagesInChecklist } from './photos';
import type { QueueEntry } from './queue';
import type { ChecklistDocument, Section } from './records';
import {
  fetchChecklistDetailAction,
  fetchFilledChecklistData,
  renewChecklistDetail,
} from './state';

/** Identifies what a checklist is filled for. */
export interface FilledFor {
  storeId: string;
  /** The day on which it was opened, even after midnight. */
  date: string;
  frequency?: string;
}

/**
 * The name of the draft. Daily and hourly checklists have one for each day, the others keep theirs.
 */
export const nameDraft = (
  { Header: { ChecklistName, StartDate = 'NA' } }: ChecklistDocument,
  { storeId, date, frequency = 'Daily' }: FilledFor,
) => {
  const isOfDay = StartDate !== 'NA' || /daily|hourly/i.test(frequency);
  return ['checklist', ChecklistName, storeId, ...(isOfDay ? [date] : [])].join(' ');
};

const { PARTIAL, COMPLETED } = AppConstants.CHECKLIST_STATUS;

const isPartial = ({ Header }: ChecklistDocument) => Header.CurrentStatus === PARTIAL;

/** The draft's field with the answers that the server has accepted. */
const TAKEN = 'taken';
type Taken = Record<typeof TAKEN, Answers | undefined>;

const openTaken = (name: string) => openDraft<Taken>(name, { [TAKEN]: undefined });

export const noteTaken = (name: string, section: Section) => {
  const draft = openTaken(name);
  // The form was closed or submitted.
  if (!isTyped(getStore().getState(), draft)) return;
  const { items = [] } = section;
  const taken = Object.fromEntries(keysOf(section).map((key, index) => [key, items[index]]));
  draft.set(TAKEN, { ...draft.get(TAKEN), ...taken });
};

/**
 * The server returns accepted answers, maybe with newer ones of a colleague. Therefore the draft
 * keeps only those that were changed since. `known` has the answers that were accepted before the
 * server was asked.
 */
const leaveAnswers = (name: string, known: Answers | undefined) => {
  if (!known) return;
  const draft = openDraft<Answers>(name, {});
  const { [TAKEN]: taken = {}, ...typed } = draft.read() as Answers & Taken;
  const later = Object.entries(taken).filter(([key, answer]) => answer !== known[key]);
  draft.discard();
  for (const [key, answer] of Object.entries(typed)) {
    if (JSON.stringify(answer) !== JSON.stringify(known[key])) draft.set(key, answer);
  }
  if (later.length) openTaken(name).set(TAKEN, Object.fromEntries(later));
};

export const leaveToServer = (document: ChecklistDocument, name: string) => {
  // It may have been submitted by somebody else.
  if (isPartial(document)) leaveAnswers(name, openTaken(name).get(TAKEN));
};

/** The time limit for loading the colleagues' answers, in milliseconds. */
const PATIENCE = 5000;

/** Undefined if there is no answer in time. */
const tryFor = <Result>(work: Promise<Result>): Promise<Result | undefined> => {
  const late = new Promise<undefined>((resolve) => setTimeout(resolve, PATIENCE));
  return Promise.race([work, late]).catch(() => undefined);
};

const fetchDocument = async (action: AppAction) => {
  const answer = await callServer(action);
  return answer ? receiveDocument(answer as ChecklistDocument) : undefined;
};

/** The partially filled copy, if there is one. */
const fetchPartial = async (checklistName: string, { frequency, ...target }: FilledFor) => {
  const action = fetchChecklistDetailAction({ checklistName, ...target, resumes: { frequency } });
  const resumed = await fetchDocument(action);
  return resumed && isPartial(resumed) ? resumed : undefined;
};

/** Whether a colleague has begun a checklist since the list was loaded. */
export const isBegun = async (document: ChecklistDocument, filledFor: FilledFor) =>
  !isFlat(document) &&
  getStore().getState().connectivityReducer.isConnected &&
  (await tryFor(fetchPartial(document.Header.ChecklistName, filledFor))) !== undefined;

const fetchTheirs = async (
  { Header }: ChecklistDocument,
  filledFor: FilledFor,
  wasBegun: boolean,
) => {
  const { ChecklistName: checklistName, CheckListType: checklistType } = Header;
  const partial = await fetchPartial(checklistName, filledFor);
  if (partial || !wasBegun) return partial;
  // A colleague has submitted the copy that both were filling.
  const { storeId, date } = filledFor;
  const question = { checklistName, checklistType, storeId, date };
  const filled = await fetchDocument(fetchFilledChecklistData(question));
  return filled?.Header.CurrentStatus === COMPLETED ? filled : undefined;
};

/** Updates the document of an open form with the colleagues' answers. */
export const renew = async (document: ChecklistDocument, filledFor: FilledFor) => {
  const { getState, dispatch } = getStore();
  if (!getState().connectivityReducer.isConnected) return document;
  const name = nameDraft(document, filledFor);
  const known = openTaken(name).get(TAKEN);
  const wasBegun = isPartial(document) || known !== undefined;
  const answer = await tryFor(fetchTheirs(document, filledFor, wasBegun));
  const theirs = answer && (await convertBase64ImagesInChecklist(answer));
  // A section may have been saved meanwhile.
  if (!theirs || getState().ChecklistState.checklistDetail !== document) return document;
  const renewed = handOver(document, { checklistBody: theirs });
  leaveAnswers(name, known);
  dispatch(renewChecklistDetail(renewed));
  return renewed;
};

/**
 * Adds what colleagues have answered in a section meanwhile, because the server replaces whole
 * sections.
 */
export const withColleagues = async ({ data, changed, frequency }: QueueEntry) => {
  const { checklistBody, storeId, date } = data;
  const [section] = checklistBody.ChecklistDetails.sections ?? [];
  if (!section || !changed || keysOf(section).every((key) => changed.includes(key))) return data;
  const { ChecklistName } = checklistBody.Header;
  const partial = await tryFor(fetchPartial(ChecklistName, { storeId, date, frequency }));
  const theirs = partial?.ChecklistDetails.sections?.find(
    ({ sectionName }) => sectionName === section.sectionName,
  );
  if (!theirs) return data;
  const sections = [mergeSections(section, theirs, changed)];
  const ChecklistDetails = { ...checklistBody.ChecklistDetails, sections };
  return { ...data, checklistBody: { ...checklistBody, ChecklistDetails } };
};
