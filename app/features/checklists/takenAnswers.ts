import { AppConstants } from '@/core/constants';
import { getStore } from '@/core/store';
import { callServer } from '@/network/restService';
import { isTyped, openDraft } from '@/state/drafts';
import { type Answers, keysOf, receiveDocument } from './document';
import { convertBase64ImagesInChecklist } from './photos';
import type { ChecklistDocument, Section } from './records';
import { fetchChecklistDetailAction, renewChecklistDetail } from './state';

/** What a checklist is filled for. */
export interface FilledFor {
  storeId: string;
  /** The day that it was fetched for, also after midnight. */
  date: string;
  frequency?: string;
}

/** Daily and hourly checklists begin anew with their day, rarer ones may be filled over several. */
export const nameDraft = (
  { Header: { ChecklistName, StartDate = 'NA' } }: ChecklistDocument,
  { storeId, date, frequency = 'Daily' }: FilledFor,
) => {
  const isOfDay = StartDate !== 'NA' || /daily|hourly/i.test(frequency);
  return ['checklist', ChecklistName, storeId, ...(isOfDay ? [date] : [])].join(' ');
};

const isPartial = ({ Header }: ChecklistDocument) =>
  Header.CurrentStatus === AppConstants.CHECKLIST_STATUS.PARTIAL;

/** The field of a draft for the answers that the server has taken from it, as they were sent. */
const TAKEN = 'taken';
type Taken = Record<typeof TAKEN, Answers | undefined>;

export const noteTaken = (name: string, section: Section) => {
  const draft = openDraft<Taken>(name, { [TAKEN]: undefined });
  // Nobody fills it any more.
  if (!isTyped(getStore().getState(), draft)) return;
  const { items = [] } = section;
  const taken = Object.fromEntries(keysOf(section).map((key, index) => [key, items[index]]));
  draft.set(TAKEN, { ...draft.get(TAKEN), ...taken });
};

/**
 * The server hands out again what it has taken, maybe with newer answers of somebody else: only what
 * was changed here since is still the draft's.
 */
export const leaveToServer = (document: ChecklistDocument, name: string) => {
  // Somebody may have submitted it since: then there is nothing to go on with.
  if (!isPartial(document)) return;
  const draft = openDraft<Answers>(name, {});
  const { [TAKEN]: taken, ...typed } = draft.read() as Answers & Taken;
  if (!taken) return;
  draft.discard();
  for (const [key, answer] of Object.entries(typed)) {
    if (JSON.stringify(answer) !== JSON.stringify(taken[key])) draft.set(key, answer);
  }
};

/** What colleagues have answered is worth a moment, and no more on a slow network. */
const PATIENCE = 5000;

const fetchResumed = async (checklistName: string, { frequency, ...target }: FilledFor) => {
  const action = fetchChecklistDetailAction({ checklistName, ...target, resumes: { frequency } });
  const late = new Promise<undefined>((resolve) => setTimeout(resolve, PATIENCE));
  const answer = await Promise.race([callServer(action), late]);
  const resumed = answer ? receiveDocument(answer as ChecklistDocument) : undefined;
  return resumed && isPartial(resumed) ? convertBase64ImagesInChecklist(resumed) : undefined;
};

/** The document of an open form with what colleagues have sent of it since it was opened. */
export const renew = async (document: ChecklistDocument, filledFor: FilledFor) => {
  const { getState, dispatch } = getStore();
  if (!getState().connectivityReducer.isConnected) return document;
  const { ChecklistName } = document.Header;
  const resumed = await fetchResumed(ChecklistName, filledFor).catch(() => undefined);
  // Meanwhile a section may have been handed over.
  if (!resumed || getState().ChecklistState.checklistDetail !== document) return document;
  const renewed = { ...document, ChecklistDetails: resumed.ChecklistDetails };
  leaveToServer(resumed, nameDraft(document, filledFor));
  dispatch(renewChecklistDetail(renewed));
  return renewed;
};
