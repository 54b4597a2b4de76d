import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { CardButtons } from '@/components/buttons/CardButtons';
import { CText } from '@/components/CText';
import { showError } from '@/components/messages/showError';
import { ShowToastMessage } from '@/components/messages/toast';
import { Sheet } from '@/components/sheets/Sheet';
import { useWrite } from '@/components/useWrite';
import { handleLocationDetails } from '@/core/location';
import { NAVIGATION, navigate, navigateBack, useParams, watchScreen } from '@/core/navigation';
import { getStore } from '@/core/store';
import { getText } from '@/core/texts';
import { isEmpty } from '@/core/utils';
import { leaveVisit } from '../doors';
import type { Visit, VisitBody } from '../records';
import { abandonStoreVisit, endStoreVisit, getOpenVisit } from '../state';
import { toCoordinates } from '../visitBody';

/** Asks before a visit is ended or given up, and does it. */
export const AbandonEndVisit = () => {
  const params = useParams('AbandonEndVisit');
  const { description, isEndVisit = false, endVisitData, form } = params;
  const [isLocating, setLocating] = useState(false);
  const [send, isSending] = useWrite();
  const isBusy = isLocating || isSending;

  const goBack = () => {
    if (!isBusy) navigateBack();
  };

  const abandon = () => {
    const { visitId } = getOpenVisit(getStore().getState().storeBeatState);
    const onDone = () => leaveVisit(form);
    const goHome = () => navigate(NAVIGATION.HOME2);
    if (visitId) return send({ ...abandonStoreVisit(visitId), onDone }, goHome, showError);
    // Of a visit that could not be started nobody else knows.
    onDone();
    goHome();
  };

  const showSuccess = (data: Visit) => {
    // An empty answer doesn't say that the visit is over.
    if (isEmpty(data)) return ShowToastMessage();
    // Nobody may come back to the visit from here.
    navigate(NAVIGATION.HOME2);
    navigate(NAVIGATION.VISIT_SUCCESS, { data });
  };

  const end = async (visit: VisitBody) => {
    const isStillOpen = watchScreen();
    const { locationDetails } = await handleLocationDetails(setLocating);
    if (!isStillOpen()) return;
    const place = locationDetails
      ? toCoordinates(locationDetails)
      : { latitude: null, longitude: null };
    const onDone = (answer: unknown) => !isEmpty(answer) && leaveVisit(form);
    send({ ...endStoreVisit({ ...visit, ...place }), onDone }, showSuccess, showError);
  };

  const act = () => {
    if (!isEndVisit) abandon();
    else if (endVisitData) end(endVisitData);
  };

  return (
    <Sheet flexValue={isEndVisit ? 3.2 : 3} onClose={goBack}>
      <View style={styles.sheet}>
        <CText look="title" role="heading" textMessage={description} style={styles.text} />
        <CardButtons
          buttons={[
            {
              testID: 'goback',
              text: getText('noGoBack'),
              onPress: goBack,
              isOutLined: true,
              isDisable: isBusy,
            },
            {
              testID: 'visitAction',
              text: getText(isEndVisit ? 'endVisit' : 'abandon'),
              onPress: act,
              loading: isBusy,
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
