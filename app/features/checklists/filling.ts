import { useCallback, useMemo, useRef, useState } from 'react';
import { ShowToastMessage } from '@/components/messages/toast';
import { useWrite } from '@/components/useWrite';
import { NAVIGATION, navigate, watchScreen } from '@/core/navigation';
import { getText } from '@/core/texts';
import { showOKAlert } from '@/core/utils/alerts';
import { type Draft, useDraft, useField } from '@/state/drafts';
import { useRequest } from '@/state/useRequest';
import { type Answers, createSubmission, fillIn, getAnswers, type Target } from './document';
import { getFence, matchLocationRadius, useWatchedPosition } from './geofence';
import type { ChecklistDocument, Question } from './records';
import { checkListTimeCheck, getSuccessText } from './rules';
import { withStart } from './starts';
import { fetchLatLong, updateChecklistAction } from './state';
import { type FilledFor, nameDraft } from './takenAnswers';
import type { Sent } from './workflows';

/** A checklist that somebody fills: each question's record is a field of a draft. */
export interface Filling {
  /** As the server knows it. */
  document: ChecklistDocument;
  target: Required<Target>;
  draft: Draft<Answers>;
  /** The draft's name. */
  name: string;
  /** The keys of the questions that have been on the screen. */
  seen: ReadonlySet<string>;
  /** For the list that shows them. */
  see: (shown: { viewableItems: { item: string }[] }) => void;
}

const watchQuestions = () => {
  const seen = new Set<string>();
  const see: Filling['see'] = ({ viewableItems }) => {
    for (const { item } of viewableItems) seen.add(item);
  };
  return { seen, see };
};

export const useFilling = (
  document: ChecklistDocument,
  { storeId, date, frequency }: FilledFor,
): Filling => {
  const name = nameDraft(document, { storeId, date, frequency });
  const answers = useMemo(() => getAnswers(document), [document]);
  const draft = useDraft(name, answers);
  const [watched] = useState(watchQuestions);
  return useMemo(
    () => ({ document, target: { storeId, date }, draft, name, ...watched }),
    [document, storeId, date, draft, name, watched],
  );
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
export const acceptShown = ({ draft, seen }: Filling, keys: string[]) => {
  for (const key of keys) if (seen.has(key)) draft.set(key, withStart(draft.get(key)));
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
export const useSubmission = ({ document, target, draft }: Filling) => {
  const { storeId } = target;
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

  const submit = async (filled = fillIn(document, draft.read())) => {
    if (isBusy.current || isSending) return;
    if (!checkListTimeCheck(document.Header)) return showOKAlert();
    // Made now: somebody else may have signed in when the place is known.
    const submission = createSubmission(filled, target);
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
        ({ isQueued }: Sent) =>
          ShowToastMessage(
            isQueued ? getText('offlineSubmitChecklist') : getSuccessText(ChecklistName),
          ),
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
