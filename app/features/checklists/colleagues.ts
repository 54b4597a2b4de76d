import { AppConstants } from '@/core/constants';
import { type AppAction, getStore } from '@/core/store';
import { callServer } from '@/network/restService';
import { keysOf, receiveDocument, takeAllAnswers, takeAnswers } from './document';
import { convertBase64ImagesInChecklist } from './photos';
import type { QueueEntry } from './queue';
import type { ChecklistDocument, ToDoList } from './records';
import { getToday } from './rules';
import {
  fetchChecklistAction,
  fetchChecklistDetailAction,
  fetchFilledChecklistData,
  renewChecklistDetail,
} from './state';
import { type FilledFor, getTaken, isPartial, leaveAnswers, nameDraft } from './takenAnswers';

const { COMPLETED } = AppConstants.CHECKLIST_STATUS;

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

/** The entry of a store's to-do list as it stands now, because colleagues may have gone on. */
export const fetchItem = async (checklistName: string, storeId: string) => {
  if (!getStore().getState().connectivityReducer.isConnected) return undefined;
  const find = async () => {
    const answer = await callServer(fetchChecklistAction(getToday(), [storeId]));
    return (answer as ToDoList).list?.find((item) => item?.checklistName === checklistName);
  };
  return tryFor(find());
};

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
  const known = getTaken(name);
  const wasBegun = isPartial(document) || known !== undefined;
  const answer = await tryFor(fetchTheirs(document, filledFor, wasBegun));
  const theirs = answer && (await convertBase64ImagesInChecklist(answer));
  // A section may have been saved meanwhile.
  if (!theirs || getState().ChecklistState.checklistDetail !== document) return document;
  const renewed = takeAllAnswers(document, theirs);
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
  const items = takeAnswers(section, theirs, changed);
  const sections = [{ sectionName: section.sectionName, items }];
  const ChecklistDetails = { ...checklistBody.ChecklistDetails, sections };
  return { ...data, checklistBody: { ...checklistBody, ChecklistDetails } };
};
