import dayjs from 'dayjs';
import { useCallback, useMemo, useRef, useState } from 'react';
import { ShowToastMessage } from '@/components/messages/toast';
import { useWrite } from '@/components/useWrite';
import { NAVIGATION, navigate, watchScreen } from '@/core/navigation';
import { getText } from '@/core/texts';
import { showOKAlert } from '@/core/utils/alerts';
import { type Draft, useDraft, useField } from '@/state/drafts';
import { useRequest } from '@/state/useRequest';
import { type Answers, createSubmission, fillIn, getAnswers } from './document';
import { getFence, matchLocationRadius, useWatchedPosition } from './geofence';
import type { ChecklistDocument, Question } from './records';
import { checkListTimeCheck, DAY, getStartDate } from './rules';
import { withStart } from './starts';
import { fetchLatLong, updateChecklistAction } from './state';
import type { Sent } from './workflows';

/** A checklist that somebody fills: each question's record is a field of a draft. */
export interface Filling {
  /** As the server knows it. */
  document: ChecklistDocument;
  storeId: string;
  draft: Draft<Answers>;
}

/** The night shift's day ends later than others'. */
const getShiftDay = () => dayjs().subtract(4, 'hour').format(DAY);

export const useFilling = (document: ChecklistDocument, storeId: string): Filling => {
  const { ChecklistName, StartDate } = document.Header;
  // An open form stays the same one at midnight.
  const [day] = useState(() => (StartDate === 'NA' ? getShiftDay() : getStartDate(StartDate)));
  const answers = useMemo(() => getAnswers(document), [document]);
  const draft = useDraft(`checklist ${ChecklistName} ${storeId} ${day}`, answers);
  return useMemo(() => ({ document, storeId, draft }), [document, storeId, draft]);
};

type Change = Partial<Question> | ((question: Question) => Partial<Question>);

/** Writes what somebody answers into a question's record; the rest of it stays. */
export type Answer = (change: Change) => void;

const merge = (question: Question, change: Change): Question => ({
  ...question,
  ...(typeof change === 'function' ? change(question) : change),
});

/** A question of a form as it stands, and how to answer it. */
export const useQuestion = ({ draft }: Filling, key: string): [Question, Answer] => {
  const [held] = useField(draft, key);
  const question = useMemo(() => withStart(held), [held]);
  // Several changes may come at once, such as the first values of details.
  const answer = useCallback<Answer>(
    (change) => draft.set(key, merge(draft.get(key), change)),
    [draft, key],
  );
  return [question, answer];
};

/** Makes answers of what people have seen and left as it was, as they move on from it. */
export const acceptShown = ({ draft }: Filling, keys: string[]) => {
  for (const key of keys) draft.set(key, withStart(draft.get(key)));
};

/** Answers one of the questions that another one holds. */
export const answerDetail =
  (answer: Answer, list: 'detailsYes' | 'detailsNo' | 'details', position: number): Answer =>
  (change) =>
    answer((question) => ({
      [list]: question[list]?.map((one, index) => (index === position ? merge(one, change) : one)),
    }));

export const answerPart =
  (answer: Answer, part: 'imageUpload' | 'comment'): Answer =>
  (change) =>
    answer(({ [part]: held }) => ({ [part]: held && merge(held, change) }));

/**
 * Sends a checklist whose answers are complete: `const [submit, isSubmitting] = useSubmission(filling)`.
 * It has to be in time and, if it has a fence, within the store. Then a screen tells how it went;
 * whatever went wrong, the answers stay in the form.
 */
export const useSubmission = ({ document, storeId, draft }: Filling) => {
  const { ChecklistName } = document.Header;
  const { data } = useRequest('ChecklistState', 'geoLocation', () => fetchLatLong(storeId), [
    storeId,
  ]);
  const fence = getFence(data, ChecklistName);
  const position = useWatchedPosition(fence !== undefined);
  const [send, isSending] = useWrite();
  const [isChecking, setChecking] = useState(false);
  const isBusy = useRef(false);

  const showResult = (params: object) =>
    navigate(NAVIGATION.CHECKLISTSUCCESSMESSAGE, {
      headerName: ChecklistName,
      storeId,
      isFromSubmit: true,
      ...params,
    });

  const checkPlace = async () => {
    const isStillOpen = watchScreen();
    const place = await matchLocationRadius(fence, position.current);
    if (place === 'outside' && isStillOpen()) {
      const distance = `${getText('moveClose')} ${fence?.radius}m will ${getText('submission')} `;
      showResult({ isFromLocation: true, description: distance });
    }
    return place === 'inside';
  };

  const submit = async () => {
    if (isBusy.current || isSending) return;
    if (!checkListTimeCheck(document.Header)) return showOKAlert();
    // Made now: somebody else may have signed in when the place is known.
    const submission = createSubmission(fillIn(document, draft.read()), storeId);
    const action = updateChecklistAction(submission, draft.id);
    isBusy.current = true;
    setChecking(true);
    try {
      if (!(await checkPlace())) return;
      send(
        action,
        ({ isQueued, description }: Sent) =>
          showResult(
            isQueued
              ? { isForOfflineMode: true, description: getText('offlineSubmitChecklist') }
              : { description },
          ),
        (error) => navigate(NAVIGATION.FAILURE_REQUEST, { error }),
      );
    } catch {
      ShowToastMessage(getText('notAbleToProcessRequest'));
    } finally {
      isBusy.current = false;
      setChecking(false);
    }
  };

  return [submit, isChecking || isSending] as const;
};
