import { useLayoutEffect } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { CButton } from '@/components/buttons/CButton';
import { CText } from '@/components/CText';
import { NoDataAvailable } from '@/components/lists/NoDataAvailable';
import { Outcome } from '@/components/sheets/Outcome';
import { Sheet } from '@/components/sheets/Sheet';
import { isIOS } from '@/core/constants/shared';
import { NAVIGATION, navigate } from '@/core/navigation';
import { getText } from '@/core/texts';
import { colors, fonts, Images } from '@/core/theme';
import { fontScaling, isEmpty } from '@/core/utils';
import { useAppState, useDispatch } from '@/state/hooks';
import { getOloStoreOngoingReqStatus } from '../state';

const { OLO_NEW_CONSOLIDATED_DETAILS: overview, OLO_NEW_CREATE_STOP_REQUEST } = NAVIGATION;
const close = () => navigate(overview);
const proceed = () => navigate(OLO_NEW_CREATE_STOP_REQUEST, { from: overview });

/** Between the choice of a store and a new request for it: there may be one already. */
export const OloStatusRefreshed = () => {
  const dispatch = useDispatch();
  const store = useAppState((state) => state.oloRevampState.selectedOLOStore);
  const answer = useAppState((state) => state.oloRevampState.oloStoreOngoingReqResp);
  const error = useAppState((state) => state.oloRevampState.oloStoreOngoingReqError);
  // Before anything shows: the answer for the last store must not.
  useLayoutEffect(() => {
    if (store) dispatch(getOloStoreOngoingReqStatus(store));
  }, [store, dispatch]);

  const isBlocked = answer !== null && (isEmpty(answer) || Boolean(answer.oloRequestId));
  if (isBlocked) {
    return (
      <Sheet flexValue={isIOS ? 1 : 1.2} onClose={close}>
        <Outcome
          picture={Images.olo_revamp.redExclamation}
          title={getText('cantRaise')}
          text={getText('looksLike')}
          buttonText={getText('Okay')}
          onPress={close}
        />
      </Sheet>
    );
  }

  const renderContent = () => {
    if (answer) {
      return (
        <>
          <View style={styles.texts}>
            <CText role="heading" textMessage={getText('statusRefreshed')} style={styles.title} />
            <CText textMessage={getText('currOloStatusUpdated')} style={styles.text} />
          </View>
          <CButton
            testID="proceedBtn"
            buttonText={getText('Proceed')}
            onButtonClick={proceed}
            buttonStyle={styles.button}
          />
        </>
      );
    }
    if (!isEmpty(error)) {
      return (
        <>
          <NoDataAvailable message={getText('someErrorOccMsg')} />
          <CButton
            testID="closeBtn"
            buttonText={getText('Close')}
            isOfflineModeEnabled
            onButtonClick={close}
            buttonStyle={styles.button}
          />
        </>
      );
    }
    return (
      <>
        <ActivityIndicator size="large" color={colors.themeColor} />
        <CText textMessage={getText('fetchStoreStatus')} style={styles.text} />
      </>
    );
  };
  return (
    <Sheet flexValue={isIOS ? 2.4 : 2.7} onClose={close}>
      <View style={styles.sheet}>{renderContent()}</View>
    </Sheet>
  );
};

const styles = StyleSheet.create({
  sheet: { flex: 1, justifyContent: 'space-evenly', padding: 20 },
  texts: { gap: 8 },
  title: {
    color: colors.charcoalGrey,
    fontSize: fontScaling(20),
    fontFamily: fonts.families2.semiBold,
    textAlign: 'center',
  },
  text: {
    color: colors.pureGray,
    fontSize: fontScaling(15),
    fontFamily: fonts.families2.regular,
    textAlign: 'center',
  },
  button: { height: 48, marginTop: 0, borderRadius: 8 },
});
