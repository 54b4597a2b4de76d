import { AppConstants } from '@/core/constants';
import { getLoggedInEmpId } from '@/core/session';
import { type AppAction, getStore } from '@/core/store';
import { callServer } from '@/network/restService';
import { tryFor, within } from '@/network/tryFor';
import { GATE, getAnswers, isFlat, receiveDocument, takeAllAnswers, toPost } from './document';
import { convertBase64ImagesInChecklist } from './photos';
import { getSubmitted, isWhole, type QueueEntry, replacesEarlier, standsAlone } from './queue';
import type { ChecklistDocument, ToDoList } from './records';
import { getToday } from './rules';
import {
  fetchChecklistAction,
  fetchChecklistDetailAction,
  fetchFilledChecklistData,
  findListed,
  renewChecklistDetail,
} from './state';
import { dropTaken, type FilledFor, getTaken, isPartial, nameDraft } from './takenAnswers';

const { SECTION_HEADER, CHECKLIST_STATUS } = AppConstants;

/** The time limit for loading the colleagues' answers, in milliseconds. */
const PATIENCE = 5000;

const fetchDocument = async (action: AppAction) => {
  const answer = await callServer<ChecklistDocument | null>(within(PATIENCE, action));
  return answer ? receiveDocument(answer, action.checklistName) : undefined;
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
    const ask = fetchChecklistAction(getToday(), [storeId]);
    const { list } = await callServer<ToDoList>(within(PATIENCE, ask));
    return list?.find((item) => item?.checklistName === checklistName);
  };
  return tryFor(find(), PATIENCE).catch(() => undefined);
};

const fetchTheirs = async (
  document: ChecklistDocument,
  filledFor: FilledFor,
  isShared: boolean,
) => {
  const { ChecklistName: checklistName, CheckListType: checklistType } = document.Header;
  // Only sections are saved before the whole checklist.
  const partial = isFlat(document) ? undefined : await fetchPartial(checklistName, filledFor);
  if (partial || !isShared) return partial;
  // A colleague has submitted the copy that both were filling.
  const { storeId, date } = filledFor;
  const question = { checklistName, checklistType, storeId, date };
  const filled = await fetchDocument(fetchFilledChecklistData(question));
  return filled?.Header.CurrentStatus === CHECKLIST_STATUS.COMPLETED ? filled : undefined;
};

/** Updates the document of an open form with the colleagues' answers. */
export const renew = async (document: ChecklistDocument, filledFor: FilledFor) => {
  const { getState, dispatch } = getStore();
  if (!getState().connectivityReducer.isConnected) return document;
  const name = nameDraft(document, filledFor);
  const known = getTaken(name);
  const { ChecklistName } = document.Header;
  const isShared =
    replacesEarlier(findListed(getState().ChecklistState, ChecklistName)) ||
    isPartial(document) ||
    known !== undefined;
  const asked = fetchTheirs(document, filledFor, isShared);
  const answer = await tryFor(asked, PATIENCE).catch(() => undefined);
  const theirs = answer && (await convertBase64ImagesInChecklist(answer));
  // A section may have been saved meanwhile.
  if (!theirs || getState().ChecklistState.checklistDetail !== document) return document;
  const { offlineSyncRequestQueue } = getState().ChecklistState;
  const what = { ...filledFor, owner: getLoggedInEmpId(), name: ChecklistName };
  const refused = getSubmitted(offlineSyncRequestQueue, what);
  const renewed = takeAllAnswers(document, theirs, refused?.changed);
  dropTaken(name, known);
  dispatch(renewChecklistDetail(renewed));
  return renewed;
};

/**
 * Adds what colleagues have answered meanwhile, because the server replaces whole sections and
 * checklists.
 */
export const withColleagues = async (entry: QueueEntry) => {
  const { data, changed, frequency } = entry;
  const { checklistBody, storeId, date } = data;
  if (!changed || standsAlone(entry)) return data;
  const isOpen = Object.entries(getAnswers(checklistBody)).some(
    ([key, { identifier }]) =>
      identifier !== SECTION_HEADER && key !== GATE && !changed.includes(key),
  );
  if (!isOpen) return data;
  const filledFor = { storeId, date, frequency };
  const theirs = await tryFor(
    isWhole(entry)
      ? fetchTheirs(checklistBody, filledFor, true)
      : fetchPartial(checklistBody.Header.ChecklistName, filledFor),
    PATIENCE,
  );
  if (!theirs) return data;
  return { ...data, checklistBody: toPost(takeAllAnswers(checklistBody, theirs, changed)) };
};
