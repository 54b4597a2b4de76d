import { AppConstants } from '@/core/constants';
import { type AppAction, getStore } from '@/core/store';
import { callServer } from '@/network/restService';
import { isTyped, openDraft } from '@/state/drafts';
import { type Answers, handOver, keysOf, receiveDocument } from './document';
import { convertBase64ImagesInChecklist } from './photos';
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

export const noteTaken = (name: string, section: Section) => {
  const draft = openDraft<Taken>(name, { [TAKEN]: undefined });
  // The form was closed or submitted.
  if (!isTyped(getStore().getState(), draft)) return;
  const { items = [] } = section;
  const taken = Object.fromEntries(keysOf(section).map((key, index) => [key, items[index]]));
  draft.set(TAKEN, { ...draft.get(TAKEN), ...taken });
};

/**
 * The server returns accepted answers, maybe with newer ones of a colleague. Therefore the draft
 * keeps only those that were changed since.
 */
const leaveAnswers = (name: string) => {
  const draft = openDraft<Answers>(name, {});
  const { [TAKEN]: taken, ...typed } = draft.read() as Answers & Taken;
  if (!taken) return;
  draft.discard();
  for (const [key, answer] of Object.entries(typed)) {
    if (JSON.stringify(answer) !== JSON.stringify(taken[key])) draft.set(key, answer);
  }
};

export const leaveToServer = (document: ChecklistDocument, name: string) => {
  // It may have been submitted by somebody else.
  if (isPartial(document)) leaveAnswers(name);
};

/** The time limit for loading the colleagues' answers, in milliseconds. */
const PATIENCE = 5000;

const fetchResumed = async (document: ChecklistDocument, filledFor: FilledFor) => {
  const { ChecklistName: checklistName, CheckListType: checklistType } = document.Header;
  const { frequency, ...target } = filledFor;
  const ask = async (action: AppAction) => {
    const answer = await callServer(action);
    return answer ? receiveDocument(answer as ChecklistDocument) : undefined;
  };
  const resumed = await ask(
    fetchChecklistDetailAction({ checklistName, ...target, resumes: { frequency } }),
  );
  if (resumed && isPartial(resumed)) return resumed;
  const draft = openDraft<Taken>(nameDraft(document, filledFor), { [TAKEN]: undefined });
  if (!isPartial(document) && !draft.get(TAKEN)) return undefined;
  // A colleague has submitted the copy that both were filling.
  const filled = await ask(fetchFilledChecklistData({ checklistName, checklistType, ...target }));
  return filled?.Header.CurrentStatus === COMPLETED ? filled : undefined;
};

/** Updates the document of an open form with the colleagues' answers. */
export const renew = async (document: ChecklistDocument, filledFor: FilledFor) => {
  const { getState, dispatch } = getStore();
  if (!getState().connectivityReducer.isConnected) return document;
  const late = new Promise<undefined>((resolve) => setTimeout(resolve, PATIENCE));
  const resumed = await Promise.race([fetchResumed(document, filledFor), late]).catch(
    () => undefined,
  );
  const theirs = resumed && (await convertBase64ImagesInChecklist(resumed));
  // A section may have been saved meanwhile.
  if (!theirs || getState().ChecklistState.checklistDetail !== document) return document;
  const renewed = handOver(document, { checklistBody: theirs });
  leaveAnswers(nameDraft(document, filledFor));
  dispatch(renewChecklistDetail(renewed));
  return renewed;
};
