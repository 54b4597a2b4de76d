import { useCallback, useRef, useState } from 'react';
import { ShowToastMessage } from '@/components/messages/toast';
import { useWrite } from '@/components/useWrite';
import { AppConstants } from '@/core/constants';
import { isLocationServiceEnabled, type Position } from '@/core/location';
import { NAVIGATION, navigate, navigateBack, watchScreen } from '@/core/navigation';
import { getLoggedInEmpId } from '@/core/session';
import { getStore } from '@/core/store';
import { getText } from '@/core/texts';
import { isEmpty } from '@/core/utils';
import { showOKAlert } from '@/core/utils/alerts';
import type { ServerError } from '@/network/apiClient';
import { showAlert } from '@/platform/alert';
import { openDraft } from '@/state/drafts';
import { renewScreens } from '@/state/refreshes';
import { fetchItem } from '../colleagues';
import { isFlat } from '../document';
import { getSubmitted } from '../queue';
import type { ChecklistDocument, Submission, ToDoItem } from '../records';
import { checkListTimeCheck, getStartDate, getSuccessText } from '../rules';
import {
  createLocationRecord,
  fetchChecklistDetailAction,
  saveLocationDetailsForChecklist,
  setSyncFlag,
} from '../state';
import { dropTaken, type FilledFor, getTaken, isPartial, nameDraft } from '../takenAnswers';
import { isCheckListPartiallySaved, isDisplayButton } from './card';

const { ALLSTORES, HOD_EMAIL_ID, STORE_ID_NOT_TAGGED_DESCRIPTION } = AppConstants;

type Place = Position | null | undefined;

const showFailure = (error: ServerError) => navigate(NAVIGATION.FAILURE_REQUEST, { error });

const showNoStore = () =>
  showAlert(
    getText('Confirm'),
    `${STORE_ID_NOT_TAGGED_DESCRIPTION}${HOD_EMAIL_ID}`,
    [{ text: getText('Okay') }],
    { cancelable: false },
  );

const getState = () => getStore().getState();

/** Whether the server records where checklists are filled. */
const isPlaceWanted = () => getState().appRating.appConfigDetails?.ChecklistGeofence === true;

/** The status may be about several stores, so the list of stores counts first. */
const isBegun = (item: ToDoItem, storeId: string) =>
  item.partialStores?.length
    ? item.partialStores.includes(storeId)
    : isCheckListPartiallySaved(item, storeId);

interface ToOpen {
  item: ToDoItem;
  storeId: string;
  /** The day of refused answers; by default the day of the list. */
  date?: string;
  /** Continues the partially filled copy. */
  isResumed: boolean;
  /** The position, if it is known already. */
  place?: Place;
  /** Closes the current sheet before the form opens. */
  isStep?: boolean;
}

/** From now on refused answers are sent only from the form. */
const claimRefused = (
  { Header }: ChecklistDocument,
  { storeId, date }: FilledFor,
  form: string,
) => {
  const { offlineSyncRequestQueue } = getState().ChecklistState;
  const what = { owner: getLoggedInEmpId(), name: Header.ChecklistName, storeId, date };
  const entry = getSubmitted(offlineSyncRequestQueue, what);
  if (entry?.refusal && entry.data.date === date) getStore().dispatch(setSyncFlag(entry, { form }));
};

type Filled = ToOpen & FilledFor;

/** Opens the form of a loaded checklist. */
const openForm = (document: ChecklistDocument, filled: Filled) => {
  const { storeId, date, frequency, isResumed, isStep } = filled;
  if (getState().ChecklistState.checklistDetail !== document) return;
  const name = nameDraft(document, filled);
  // Somebody else may have submitted it.
  if (isResumed && isPartial(document)) dropTaken(name, getTaken(name));
  claimRefused(document, filled, openDraft(name, {}).id);
  if (isStep) navigateBack();
  const form = isFlat(document) ? NAVIGATION.DIRECTQUESTIONFORM : NAVIGATION.SECTIONBASEDFORM;
  navigate(form, { storeId, date, frequency, isFromReport: false });
};

/** Loads a checklist, reports the position if required, and opens the form. */
export const useOpening = () => {
  const [send, isSending] = useWrite();
  const [isWaiting, setWaiting] = useState(false);
  const [opened, setOpened] = useState<ToDoItem>();

  const waitFor = <Result>(work: Promise<Result>) => {
    setWaiting(true);
    return work.finally(() => setWaiting(false));
  };

  /** Without the permission nothing opens. */
  const locate = async (then: (place?: Place) => void) => {
    if (!isPlaceWanted()) return then();
    const isStillOpen = watchScreen();
    const { status, locationDetails } = await waitFor(isLocationServiceEnabled());
    if (!isStillOpen()) return;
    if (status) then(locationDetails);
    else {
      navigate(NAVIGATION.CHECKLIST_ENABLE_LOCATION_PERMISSIONS, { handleLocationSuccess: then });
    }
  };

  const enter = (document: ChecklistDocument, filled: Filled, place: Place) => {
    const proceed = () => openForm(document, filled);
    if (!place || !getState().connectivityReducer.isConnected) return proceed();
    const record = createLocationRecord(filled.storeId, document.Header.ChecklistName, place);
    send(saveLocationDetailsForChecklist(record), proceed, () => {
      ShowToastMessage(getText('notAbleToProcessRequest'));
      if (filled.isStep) navigateBack();
    });
  };

  const open = (what: ToOpen) => {
    const { item, storeId, isResumed, place } = what;
    const { checklistName, frequency } = item;
    const { date = getStartDate(item.startDate) } = what;
    const action = fetchChecklistDetailAction({
      checklistName,
      date,
      storeId,
      resumes: isResumed ? { frequency } : undefined,
    });
    const filled = { ...what, date, frequency };
    const isKnown = isResumed || what.date !== undefined;
    const latest = isKnown ? undefined : fetchItem(checklistName, storeId);
    const goOn = async () => {
      const { checklistDetail: document, askedFor } = getState().ChecklistState;
      // People have opened another checklist meanwhile.
      if (askedFor.checklistDetail !== action.of) return;
      if (!document) showFailure({});
      else if (!checkListTimeCheck(document.Header)) showOKAlert();
      else {
        const isStillOpen = watchScreen();
        const now = latest && (await waitFor(latest));
        if (!isStillOpen() || getState().ChecklistState.checklistDetail !== document) return;
        // A colleague has begun or submitted it since the list was loaded.
        if (now && isBegun(now, storeId)) open({ ...what, isResumed: true });
        else if (now && !isDisplayButton(now)) {
          ShowToastMessage(getSuccessText(checklistName));
          getStore().dispatch(renewScreens());
        } else if (place) enter(document, filled, place);
        else locate((found) => enter(document, filled, found));
      }
    };
    setOpened(item);
    send(action, goOn, showFailure);
  };

  /** Opens a checklist from the list. With all stores selected, one has to be chosen first. */
  const start = (item: ToDoItem, store: string, refused?: Submission) => {
    if (refused) return open({ ...refused, item, isResumed: false });
    const isResumed = isCheckListPartiallySaved(item, store);
    if (!isResumed && isEmpty(getState().homeState.employeeDetails?.storeId)) return showNoStore();
    if (store !== ALLSTORES) return open({ item, storeId: store, isResumed });
    setOpened(item);
    locate((locationDetails) => navigate(NAVIGATION.SELECTSTORE, { item, locationDetails }));
  };

  const isBusy = isSending || isWaiting;
  // The list may be loaded again meanwhile, and its entries may lack an id.
  const isOpening = ({ checklistName, startDate }: ToDoItem) =>
    isBusy && opened?.checklistName === checklistName && opened.startDate === startDate;
  return { open, start, isBusy, isOpening };
};

/**
 * Opens checklists from a store's list. `press` stays the same function, so that rows aren't
 * redrawn.
 */
export const useListOpening = (store: string) => {
  const { start, ...opening } = useOpening();
  const latest = useRef(start);
  latest.current = start;
  const press = useCallback(
    (item: ToDoItem, refused?: Submission) => latest.current(item, store, refused),
    [store],
  );
  return { press, ...opening };
};
