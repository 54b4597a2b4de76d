import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { CardButtons } from '@/components/buttons/CardButtons';
import { CText } from '@/components/CText';
import { showError } from '@/components/messages/showError';
import { Sheet } from '@/components/sheets/Sheet';
import { useWrite } from '@/components/useWrite';
import { handleLocationDetails } from '@/core/location';
import { NAVIGATION, navigate, navigateBack, useParams, watchScreen } from '@/core/navigation';
import { getText } from '@/core/texts';
import type { ServerError } from '@/network/apiClient';
import { forgetWrite } from '@/state/formActions';
import { useDispatch } from '@/state/hooks';
import { hasNotes } from '../arrivals';
import { leaveVisit } from '../doors';
import type { OngoingStatus, Visit, VisitBody } from '../records';
import { abandonStoreVisit, endStoreVisit, getVisitById, lookForVisit, renewVisit } from '../state';
import { waitForCreations } from '../visit/creations';
import { readVisit, renewBody } from '../visit/visitForm';
import { toCoordinates } from '../visitBody';

const goHome = () => navigate(NAVIGATION.HOME2);

const showSuccess = (data: Visit) => {
  // Going back must not open the finished visit again.
  goHome();
  navigate(NAVIGATION.VISIT_SUCCESS, { data });
};

/** Ends or abandons a visit after a confirmation. */
export const AbandonEndVisit = () => {
  const params = useParams('AbandonEndVisit');
  const { description, isEndVisit = false, endVisitData, form = '' } = params;
  const [isPreparing, setPreparing] = useState(false);
  const dispatch = useDispatch();
  const [send, isSending] = useWrite();
  const isBusy = isPreparing || isSending;

  /** While the visit is being ended, its form can't be used, so Close goes home. */
  const close = () => (isSending ? goHome() : navigateBack());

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
      return send(abandonStoreVisit(visitId, form), goHome, makeSure(goHome), doneText);
    }
    // The server knows nothing of a visit that was never started.
    leaveVisit(form);
    goHome();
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

  const act = () => {
    // The earlier attempt may have contained other notes.
    dispatch(forgetWrite(form));
    if (!isEndVisit) abandon();
    else if (endVisitData) end(endVisitData);
  };

  return (
    <Sheet flexValue={isEndVisit ? 3.2 : 3} onClose={close}>
      <View style={styles.sheet}>
        <CText look="title" role="heading" textMessage={description} style={styles.text} />
        <CardButtons
          buttons={[
            {
              testID: 'goback',
              text: getText('noGoBack'),
              onPress: close,
              isOutLined: true,
              isDisable: isBusy,
            },
            {
              testID: 'visitAction',
              text: getText(isEndVisit ? 'endVisit' : 'abandon'),
              onPress: act,
              loading: isBusy,
              // A visit that was never started can be abandoned offline.
              isOfflineModeEnabled: !isEndVisit && !readVisit().visitId,
            },
          ]}
        />
      </View>
    </Sheet>
  );
};

const styles = StyleSheet.create({
  sheet: { flexGrow: 1, justifyContent: 'space-between', gap: 24, padding: 20, paddingTop: 28 },
  text: { textAlign: 'center' },
});
