// What people can do with a submission that isn't sent by itself.
import { useAtTime } from '@/components/useClock';
import { AppConstants } from '@/core/constants';
import { getLoggedInEmpId } from '@/core/session';
import { getStore } from '@/core/store';
import { getText } from '@/core/texts';
import { isEmpty } from '@/core/utils';
import { discardDraft } from '@/state/drafts';
import { useAppState } from '@/state/hooks';
import { fillIn, getAnswers, receiveDocument, toPost } from './document';
import { openForm } from './doors';
import { nameDraft, openNotes, readAnswers } from './merging';
import { filledForOf, isOf, isWhole, type QueueEntry, WITHOUT_LOOK } from './queue';
import type { ToDoItem } from './records';
import { getStartDate } from './rules';
import {
  backgroundSyncItems,
  removeChecklistItemRequest,
  reopenChecklistDetail,
  setSyncFlag,
} from './state';
import { canSubmit } from './validation';

const getOwn = () =>
  Object.values(getStore().getState().ChecklistState.offlineSyncRequestQueue).filter(
    ({ owner }) => owner === getLoggedInEmpId(),
  );

/** After this time without an answer people may decide, in milliseconds. */
const SILENCE = 10 * 60_000;

/**
 * The submissions of a store that people have to decide about, oldest first. Those of stores that they no
 * longer have are in every list.
 */
export const useUnsent = (store: string) => {
  const since = useAppState(({ ChecklistState, connectivityReducer }) =>
    connectivityReducer.isConnected ? ChecklistState.silentSince : null,
  );
  const isSilent = useAtTime((now) => since !== null && now - since > SILENCE);
  return useAppState(({ homeState }) =>
    getOwn()
      .filter((entry) => entry.refusal !== undefined || (isSilent && isWhole(entry)))
      .filter(
        ({ data: { storeId } }) =>
          [AppConstants.ALLSTORES, storeId].includes(store) ||
          homeState.employeeDetails?.storeId?.includes(storeId) === false,
      )
      .sort((one, other) => one.at - other.at),
  );
};

/** What people have saved or submitted of a card's checklist and the server hasn't accepted yet. */
export const findUnsent = (
  { checklistName: name, startDate, frequency }: ToDoItem,
  storeId: string,
  date = getStartDate(startDate),
) => {
  const what = { owner: getLoggedInEmpId(), name, storeId, date, frequency };
  return getOwn().filter((entry) => isOf(entry, what));
};

/** Opens the form with the answers that were submitted. From then on people send them. */
export const openUnsent = (entry: QueueEntry) => {
  const { dispatch } = getStore();
  const filledFor = filledForOf(entry);
  const document = receiveDocument(entry.data.checklistBody);
  const notes = openNotes(nameDraft(document, filledFor));
  if (isEmpty(notes.get('seen'))) notes.set('seen', entry.seen ?? {});
  dispatch(setSyncFlag(entry, { refusal: entry.refusal ?? getText('notSentYet') }));
  dispatch(reopenChecklistDetail(document, filledFor.storeId));
  openForm(document, filledFor);
};

/** Sends it with the corrections that people have made in its form since. */
export const sendUnsent = (entry: QueueEntry) => {
  const { dispatch } = getStore();
  const { data, refusal } = entry;
  const shown = refusal === undefined ? WITHOUT_LOOK : entry.shown;
  const document = receiveDocument(data.checklistBody);
  const answers = readAnswers(nameDraft(document, filledForOf(entry)), getAnswers(document));
  const corrected = fillIn(document, answers);
  if (!canSubmit(corrected)) return openUnsent(entry);
  const checklistBody = toPost(corrected);
  dispatch(setSyncFlag(entry, { data: { ...data, checklistBody }, refusal: undefined, shown }));
  dispatch(discardDraft(entry.id));
  dispatch(backgroundSyncItems());
};

export const dropUnsent = (entry: QueueEntry) => {
  const { dispatch } = getStore();
  dispatch(removeChecklistItemRequest(entry));
  dispatch(discardDraft(entry.id));
};
