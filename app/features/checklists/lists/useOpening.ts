import { useCallback, useRef, useState } from 'react';
import { ShowToastMessage } from '@/components/messages/toast';
import { useWrite } from '@/components/useWrite';
import { AppConstants } from '@/core/constants';
import { isLocationServiceEnabled, type Position } from '@/core/location';
import { NAVIGATION, navigate, navigateBack, watchScreen } from '@/core/navigation';
import { getStore } from '@/core/store';
import { getText } from '@/core/texts';
import { isEmpty } from '@/core/utils';
import { showOKAlert } from '@/core/utils/alerts';
import { asList } from '@/core/utils/asList';
import type { ServerError } from '@/network/apiClient';
import { callServer } from '@/network/restService';
import { tryFor, within } from '@/network/tryFor';
import { showAlert } from '@/platform/alert';
import { renewScreens } from '@/state/refreshes';
import { openForm } from '../doors';
import { fillForm, reopenForm } from '../merging';
import { isWhole, type QueueEntry } from '../queue';
import type { ChecklistDocument, FilledFor, ToDoItem, ToDoList } from '../records';
import { checkListTimeCheck, getStartDate, getSuccessText, getToday, isRepeatable } from '../rules';
import {
  createLocationRecord,
  fetchChecklistAction,
  fetchChecklistDetailAction,
  renewChecklistDetail,
  saveLocationDetailsForChecklist,
} from '../state';
import { findUnsent, openUnsent } from '../unsent';
import { isCheckListPartiallySaved, isDisplayButton } from './card';

const { ALLSTORES, HOD_EMAIL_ID, STORE_ID_NOT_TAGGED_DESCRIPTION } = AppConstants;
const { PARTIAL } = AppConstants.CHECKLIST_STATUS;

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

/** People wait for this look at the list, in milliseconds. */
const PATIENCE = 5000;

/**
 * The entry of a store's to-do list as it stands now, because colleagues may have gone on. If the list
 * names a checklist several times, such as yesterday's and today's, their starts tell them apart. If
 * they don't, the open one counts.
 */
const fetchItem = async ({ checklistName, startDate }: ToDoItem, storeId: string) => {
  if (!getState().connectivityReducer.isConnected) return undefined;
  const ask = within(PATIENCE, fetchChecklistAction(getToday(), [storeId]));
  const list = await tryFor(callServer<ToDoList>(ask), PATIENCE);
  const named = asList(list?.list).filter((item) => item.checklistName === checklistName);
  const same = named.length > 1 ? named.filter((item) => item.startDate === startDate) : named;
  return same.find(isDisplayButton) ?? same[0];
};

interface ToOpen {
  item: ToDoItem;
  storeId: string;
  /** The day, if it isn't that of the list. */
  date?: string;
  /** Continues the partially filled copy. */
  isResumed: boolean;
  /** The position, if it is known already. */
  place?: Place;
  /** Closes the current sheet before the form opens. */
  isStep?: boolean;
}

type Filled = ToOpen & FilledFor;

/** Those that can be filled several times don't stand in each other's way. */
const isSubmission = (entry: QueueEntry) => isWhole(entry) && !entry.isRepeated;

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
    const proceed = () => {
      if (getState().ChecklistState.checklistDetail !== document) return;
      if (filled.isStep) navigateBack();
      openForm(document, filled);
    };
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
    const unsent = findUnsent(item, storeId, date).find(isSubmission);
    if (unsent) {
      if (what.isStep) navigateBack();
      if (unsent.refusal !== undefined) return openUnsent(unsent);
      return ShowToastMessage(getText('syncInProgress'));
    }
    const action = fetchChecklistDetailAction({
      checklistName,
      date,
      storeId,
      resumes: isResumed ? { frequency } : undefined,
    });
    const filled = { ...what, date, frequency, isRepeated: isRepeatable(item) };
    const isKnown = isResumed || what.date !== undefined;
    const latest = isKnown ? undefined : fetchItem(item, storeId);

    const goOn = async () => {
      const { checklistDetail: document, askedFor } = getState().ChecklistState;
      // People have opened another checklist meanwhile.
      if (askedFor.checklistDetail !== action.of) return;
      if (!document) return showFailure({});
      if (!checkListTimeCheck(document.Header)) return showOKAlert();
      const isStillOpen = watchScreen();
      const isCurrent = () =>
        isStillOpen() && getState().ChecklistState.checklistDetail === document;

      const now = latest && (await waitFor(latest));
      if (!isCurrent()) return;
      // A colleague has begun or submitted it since the list was loaded.
      if (now && isBegun(now, storeId)) return open({ ...what, isResumed: true });
      if (now && !isDisplayButton(now)) {
        ShowToastMessage(getSuccessText(checklistName));
        return getStore().dispatch(renewScreens());
      }
      const isCopy = now !== undefined || document.Header.CurrentStatus === PARTIAL;
      const ready = await waitFor(
        isCopy ? fillForm(document, filled) : reopenForm(document, filled),
      );
      if (!isCurrent()) return;
      getStore().dispatch(renewChecklistDetail(ready));
      if (place) enter(ready, filled, place);
      else locate((found) => enter(ready, filled, found));
    };
    setOpened(item);
    send(action, goOn, showFailure);
  };

  /**
   * Opens a checklist from the list. With all stores selected, one has to be chosen first. `date`:
   * continues that of another day.
   */
  const start = (item: ToDoItem, store: string, date?: string) => {
    if (date) return open({ item, isResumed: false, storeId: store, date });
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
    (item: ToDoItem, date?: string) => latest.current(item, store, date),
    [store],
  );
  return { press, ...opening };
};
