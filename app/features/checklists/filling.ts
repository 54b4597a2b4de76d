import { useCallback, useEffect, useMemo, useRef, useState } from 'react';
import { ShowToastMessage } from '@/components/messages/toast';
import { isNight } from '@/components/requests/earlier';
import { useWrite } from '@/components/useWrite';
import { NAVIGATION, navigate, watchScreen } from '@/core/navigation';
import { getLoggedInEmpId } from '@/core/session';
import { type AppAction, getStore } from '@/core/store';
import { getText } from '@/core/texts';
import { showOKAlert } from '@/core/utils/alerts';
import { type Draft, getFormId, useDraft, useField } from '@/state/drafts';
import { useRequest } from '@/state/useRequest';
import { withDefaults } from './defaults';
import { type Answers, createSubmission, fillIn, getAnswers } from './document';
import { getFence, matchLocationRadius, useWatchedPosition } from './geofence';
import { nameDraft, openNotes, readAnswers, renewForm, touch } from './merging';
import { isAddingFile, stopWaitingForFiles } from './photos';
import { getNextTime } from './queue';
import type { ChecklistDocument, FilledFor, Question } from './records';
import { checkListTimeCheck, getStartDate, getSuccessText } from './rules';
import { beginSubmission, endSubmission, fetchLatLong, updateChecklistAction } from './state';
import { openUnsent } from './unsent';
import type { Sent } from './workflows';

/** A checklist that is being filled. Each question is a field of its draft. */
export interface Filling {
  /** The last known version of the server. */
  document: ChecklistDocument;
  target: FilledFor;
  draft: Draft<Answers>;
  /** The draft's name. */
  name: string;
  /** The questions that were visible. */
  seen: ReadonlySet<string>;
  /** For the `onViewableItemsChanged` of the list. */
  see: (shown: { viewableItems: { item: string }[] }) => void;
}

const watchQuestions = () => {
  const seen = new Set<string>();
  const see: Filling['see'] = ({ viewableItems }) => {
    for (const { item } of viewableItems) seen.add(item);
  };
  return { seen, see };
};

export const useFilling = (document: ChecklistDocument, target: FilledFor): Filling => {
  const name = nameDraft(document, target);
  const answers = useMemo(() => getAnswers(document), [document]);
  const draft = useDraft(name, answers);
  const [watched] = useState(watchQuestions);
  return useMemo(
    () => ({ document, target, draft, name, ...watched }),
    [document, target, draft, name, watched],
  );
};

type Change = Partial<Question> | ((question: Question) => Partial<Question>);

/** Changes some fields of a question's record. */
export type Answer = (change: Change) => void;

const merge = (question: Question, change: Change): Question => ({
  ...question,
  ...(typeof change === 'function' ? change(question) : change),
});

/** A question with its answer, and the function that changes it. */
export const useQuestion = ({ draft, name }: Filling, key: string): [Question, Answer] => {
  const [held] = useField(draft, key);
  const question = useMemo(() => withDefaults(held), [held]);
  // Reads the latest value, because several changes may follow each other, such as defaults of
  // details.
  const answer = useCallback<Answer>(
    (change) => {
      draft.set(key, merge(draft.get(key), change));
      touch(name, key);
    },
    [draft, name, key],
  );
  return [question, answer];
};

/** Takes over the default values of questions that people have seen but not changed. */
export const acceptShown = (
  { draft, seen }: Pick<Filling, 'draft' | 'seen'>,
  keys: Iterable<string> = seen,
) => {
  for (const key of keys) if (seen.has(key)) draft.set(key, withDefaults(draft.get(key)));
};

/** The document with all answers, and with the default values that people have seen. */
export const fillShown = ({ name, seen }: Filling, document: ChecklistDocument) => {
  const answers = readAnswers(name, getAnswers(document));
  const shown = [...seen].map((key) => [key, withDefaults(answers[key])]);
  return fillIn(document, { ...answers, ...Object.fromEntries(shown) });
};

/**
 * What the answers count for. Until the night ends, people work on the day on which they have opened the
 * form. Later, a check that can be filled several times belongs to today.
 */
export const getFilledFor = ({ document, target }: Filling): FilledFor =>
  target.isRepeated && !target.sentAt && !isNight()
    ? { ...target, date: getStartDate(document.Header.StartDate ?? 'NA') }
    : target;

/** Answers a nested question. */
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

/** Why a submission is only saved on the phone. */
const getWaitingText = () => {
  const { isConnected } = getStore().getState().connectivityReducer;
  return getText(isConnected ? 'serverSilent' : 'offlineSubmitChecklist');
};

/**
 * Sends a checklist: `const [submit, isSubmitting] = useSubmission(filling)`. Takes over what
 * colleagues have answered, checks the deadline and the geofence, and shows the result on a screen.
 * If anything fails, the answers stay in the form.
 */
export const useSubmission = (filling: Filling) => {
  const { document, target, draft, name } = filling;
  const { storeId, frequency, isRepeated } = target;
  const { ChecklistName } = document.Header;
  const { data } = useRequest('ChecklistState', 'geoLocation', () => fetchLatLong(storeId), [
    storeId,
  ]);
  const fence = getFence(data, ChecklistName);
  const position = useWatchedPosition(fence !== undefined);
  const [send, isSending] = useWrite();
  const [isChecking, setChecking] = useState(false);
  const isBusy = useRef(false);
  useEffect(stopWaitingForFiles, []);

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

  const sendFilled = (action: AppAction, id: string) =>
    send(
      action,
      ({ isQueued, description }: Sent) =>
        showResult(
          isQueued ? { isForOfflineMode: true, description: getWaitingText() } : { description },
        ),
      (error) => {
        // The form now corrects what was refused.
        const refused = getStore().getState().ChecklistState.offlineSyncRequestQueue[id];
        if (refused) openUnsent(refused);
        navigate(NAVIGATION.FAILURE_REQUEST, { error });
      },
      ({ isQueued }: Sent) =>
        ShowToastMessage(isQueued ? getWaitingText() : getSuccessText(ChecklistName)),
    );

  /** `check` gets the filled checklist, and whether colleagues have changed it. */
  const submit = async (check: (filled: ChecklistDocument, isChanged: boolean) => boolean) => {
    if (isBusy.current || isSending) return;
    if (!target.sentAt && !checkListTimeCheck(document.Header)) return showOKAlert();
    if (isAddingFile()) return ShowToastMessage(getText('filesNotUploaded'));
    const employee = getLoggedInEmpId();
    isBusy.current = true;
    setChecking(true);
    getStore().dispatch(beginSubmission(draft.id));
    try {
      const { document: latest, isChanged, isKnown } = await renewForm(document, target);
      const filled = fillShown(filling, latest);
      // Another employee may have signed in meanwhile, or while the phone is located.
      const isTheirs = () => employee === getLoggedInEmpId();
      if (!isTheirs() || !check(filled, isChanged)) return;
      const seen = openNotes(name).get('seen');
      const { offlineSyncRequestQueue } = getStore().getState().ChecklistState;
      const at = target.sentAt ?? getNextTime(offlineSyncRequestQueue);
      const marks = { seen, frequency, isRepeated, at };
      const filledFor = getFilledFor(filling);
      const submission = createSubmission(filled, filledFor);
      const action = updateChecklistAction(submission, draft.id, marks, isKnown);
      const id = getFormId(nameDraft(document, { ...filledFor, sentAt: at }));
      if ((await checkPlace()) && isTheirs()) sendFilled(action, id);
    } catch {
      ShowToastMessage(getText('notAbleToProcessRequest'));
    } finally {
      isBusy.current = false;
      setChecking(false);
      getStore().dispatch(endSubmission(draft.id));
    }
  };

  return [submit, isChecking || isSending] as const;
};
