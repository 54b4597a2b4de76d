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
import { abandonStoreVisit, endStoreVisit, getVisitById, lookForVisit } from '../state';
import { readVisit } from '../visit/visitForm';
import { toCoordinates } from '../visitBody';

const goHome = () => navigate(NAVIGATION.HOME2);

const showSuccess = (data: Visit) => {
  // Nobody may come back to the visit from here.
  goHome();
  navigate(NAVIGATION.VISIT_SUCCESS, { data });
};

/** Asks before a visit is ended or given up, and does it. */
export const AbandonEndVisit = () => {
  const params = useParams('AbandonEndVisit');
  const { description, isEndVisit = false, endVisitData, form = '' } = params;
  const [isLocating, setLocating] = useState(false);
  const dispatch = useDispatch();
  const [send, isSending] = useWrite();
  const isBusy = isLocating || isSending;

  /** While the visit's end is under way its form is no place to go on. */
  const close = () => (isSending ? goHome() : navigateBack());

  /** Without a yes it may be over all the same: the answer to an earlier try may have got lost. */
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
      // Another phone may have ended it, without what was written here.
      const compare = (visit: Visit | null) => (hasNotes(visit, ended) ? leave() : stay());
      send(getVisitById(ended.visitId), compare, stay);
    };
    send(lookForVisit(), check, stay);
  };

  const abandon = () => {
    const visitId = readVisit().visitId;
    if (visitId) return send(abandonStoreVisit(visitId, form), goHome, makeSure(goHome));
    // Of a visit that could not be started nobody else knows.
    leaveVisit(form);
    goHome();
  };

  const end = async (visit: VisitBody) => {
    const isStillOpen = watchScreen();
    const { locationDetails } = await handleLocationDetails(setLocating);
    if (!isStillOpen()) return;
    const place = locationDetails
      ? toCoordinates(locationDetails)
      : { latitude: null, longitude: null };
    send(
      endStoreVisit({ ...visit, ...place }, form),
      showSuccess,
      makeSure(() => showSuccess(visit), visit),
      getText('visitComplete'),
    );
  };

  const act = () => {
    // An earlier try that has not arrived may have said something else.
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
              // One that could not be started is given up without the server.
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
