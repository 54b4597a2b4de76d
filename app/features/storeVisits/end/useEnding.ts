import { useState } from 'react';
import { showError } from '@/components/messages/showError';
import { useWrite } from '@/components/useWrite';
import { handleLocationDetails } from '@/core/location';
import { NAVIGATION, navigate, navigateHome, watchScreen } from '@/core/navigation';
import { getText } from '@/core/texts';
import type { ServerError } from '@/network/apiClient';
import { useDispatch } from '@/state/hooks';
import { leaveVisit } from '../doors';
import type { OngoingStatus, Visit, VisitBody } from '../records';
import { abandonStoreVisit, endStoreVisit, getVisitById, lookForVisit, renewVisit } from '../state';
import { waitForCreations } from '../visit/creations';
import { readVisit, renewBody } from '../visit/visitForm';
import { toCoordinates } from '../visitBody';

const NOTES = ['brightSpots', 'setbacksAndChallenges', 'growthIdeas', 'privateNotes'] as const;

/** Whether the server has all notes that were written on this phone. */
const hasNotes = (visit: Visit | null, own: VisitBody) =>
  NOTES.every((note) => !own[note] || visit?.[note] === own[note]);

const showSuccess = (data: Visit) => {
  // Going back must not open the finished visit again.
  navigateHome();
  navigate(NAVIGATION.VISIT_SUCCESS, { data });
};

/** The functions that end or abandon the visit. `form` is the id of its draft. */
export const useEnding = (form: string) => {
  const dispatch = useDispatch();
  const [send, isSending] = useWrite();
  const [isPreparing, setPreparing] = useState(false);

  /**
   * After a refusal, check the visit: an earlier attempt whose answer was lost may have ended it.
   */
  const makeSure = (finish: () => void, ended?: VisitBody) => (refusal: ServerError) => {
    const stay = () => showError(refusal);
    if (!readVisit().visitId) return stay();
    const check = (status: OngoingStatus | null) => {
      if (status?.onGoingVisitStatus !== false) return stay();
      const leave = () => {
        leaveVisit(form);
        finish();
      };
      if (!ended?.visitId) return leave();
      // Another phone may have ended it without these notes.
      const compare = (visit: Visit | null) => (hasNotes(visit, ended) ? leave() : stay());
      send(getVisitById(ended.visitId), compare, stay);
    };
    send(lookForVisit(), check, stay);
  };

  const abandon = () => {
    const visitId = readVisit().visitId;
    if (visitId) {
      const doneText = getText('visitAbandoned');
      return send(abandonStoreVisit(visitId, form), navigateHome, makeSure(navigateHome), doneText);
    }
    // The server knows nothing of a visit that was never started.
    leaveVisit(form);
    navigateHome();
  };

  const end = async (given: VisitBody) => {
    const isStillOpen = watchScreen();
    setPreparing(true);
    const renewal = new Promise<void>((onEnd) => {
      dispatch({ ...renewVisit(given.visitId), onEnd });
    });
    const [{ locationDetails }] = await Promise.all([
      handleLocationDetails(() => {}),
      renewal,
      // The report names the visit's tasks and tickets.
      waitForCreations(given),
    ]);
    setPreparing(false);
    if (!isStillOpen()) return;
    const visit = renewBody(given);
    const place = locationDetails
      ? toCoordinates(locationDetails)
      : { latitude: null, longitude: null };
    send(
      endStoreVisit({ ...visit, ...place }, form),
      // The server may leave out what it was sent.
      (ended: Visit) => showSuccess({ ...visit, ...ended }),
      makeSure(() => showSuccess(visit), visit),
      getText('visitComplete'),
    );
  };

  return { abandon, end, isSending, isBusy: isPreparing || isSending };
};
