import { useState } from 'react';
import { ShowToastMessage } from '@/components/messages/toast';
import { useWrite } from '@/components/useWrite';
import { AppConstants } from '@/core/constants';
import { isLocationServiceEnabled, type Position } from '@/core/location';
import { NAVIGATION, navigate, navigateBack, watchScreen } from '@/core/navigation';
import { getLoggedInEmpId, getUserType } from '@/core/session';
import { getStore } from '@/core/store';
import { getText } from '@/core/texts';
import { isEmpty } from '@/core/utils';
import { showOKAlert } from '@/core/utils/alerts';
import type { ServerError } from '@/network/apiClient';
import { showAlert } from '@/platform/alert';
import { isFlat } from '../document';
import type { ChecklistDocument, ToDoItem } from '../records';
import { checkListTimeCheck, getStartDate, getToday } from '../rules';
import { fetchChecklistDetailAction, saveLocationDetailsForChecklist } from '../state';
import { isCheckListPartiallySaved } from './card';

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

/** Whether the server wants to know where checklists are filled. */
const isPlaceWanted = () => getState().appRating.appConfigDetails?.ChecklistGeofence === true;

interface ToOpen {
  item: ToDoItem;
  storeId: string;
  /** Goes on with the copy that is filled in part. */
  isResumed: boolean;
  /** Where the phone is, if that is known already. */
  place?: Place;
  /** Leaves the screen that asks before the form opens: nobody comes back to it. */
  isStep?: boolean;
}

/**
 * Opens checklists to fill: loads them, tells the server where the phone is if it wants to know,
 * and leads on to the form.
 */
export const useOpening = () => {
  const [send, isSending] = useWrite();
  const [isLocating, setLocating] = useState(false);
  const [opened, setOpened] = useState<ToDoItem>();

  /** Whoever doesn't tell where the phone is stays where they are. */
  const locate = async (then: (place?: Place) => void) => {
    if (!isPlaceWanted()) return then();
    const isStillOpen = watchScreen();
    setLocating(true);
    const { status, locationDetails } = await isLocationServiceEnabled();
    setLocating(false);
    if (!isStillOpen()) return;
    if (status) then(locationDetails);
    else {
      navigate(NAVIGATION.CHECKLIST_ENABLE_LOCATION_PERMISSIONS, { handleLocationSuccess: then });
    }
  };

  const enter = (document: ChecklistDocument, { storeId, isStep }: ToOpen, place: Place) => {
    const openForm = () => {
      if (getState().ChecklistState.checklistDetail !== document) return;
      if (isStep) navigateBack();
      const form = isFlat(document) ? NAVIGATION.DIRECTQUESTIONFORM : NAVIGATION.SECTIONBASEDFORM;
      navigate(form, { storeId, isFromReport: false });
    };
    if (!place || !getState().connectivityReducer.isConnected) return openForm();
    const record = saveLocationDetailsForChecklist({
      storeId,
      empId: getLoggedInEmpId() ?? '',
      checklistName: document.Header.ChecklistName,
      role: getUserType() ?? '',
      date: getToday(),
      taskLocationLatitude: place.latitude,
      taskLocationLongitude: place.longitude,
    });
    send(record, openForm, () => {
      ShowToastMessage(getText('notAbleToProcessRequest'));
      if (isStep) navigateBack();
    });
  };

  const open = (what: ToOpen) => {
    const { item, storeId, isResumed, place } = what;
    const action = fetchChecklistDetailAction({
      checklistName: item.checklistName,
      date: getStartDate(item.startDate),
      storeId,
      resumes: isResumed ? { frequency: item.frequency } : undefined,
    });
    const goOn = () => {
      const { checklistDetail: document, askedFor } = getState().ChecklistState;
      // People were elsewhere meanwhile, and have opened another one or none.
      if (askedFor.checklistDetail !== action.of) return;
      if (!document) showFailure({});
      else if (!checkListTimeCheck(document.Header)) showOKAlert();
      else if (place) enter(document, what, place);
      else locate((found) => enter(document, what, found));
    };
    setOpened(item);
    send(action, goOn, showFailure);
  };

  /** From a list of what is to do: who looks at all stores chooses one first. */
  const start = (item: ToDoItem, store: string) => {
    const isResumed = isCheckListPartiallySaved(item, store);
    if (!isResumed && isEmpty(getState().homeState.employeeDetails?.storeId)) return showNoStore();
    if (store !== ALLSTORES) return open({ item, storeId: store, isResumed });
    setOpened(item);
    locate((locationDetails) => navigate(NAVIGATION.SELECTSTORE, { item, locationDetails }));
  };

  const isBusy = isSending || isLocating;
  return { open, start, isBusy, opening: isBusy ? opened?.id : undefined };
};
