import type { ReactNode } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { CButton } from '@/components/buttons/CButton';
import { CText } from '@/components/CText';
import { Answer } from '@/components/lists/Answer';
import { NoDataAvailable } from '@/components/lists/NoDataAvailable';
import { OutcomeSheet } from '@/components/sheets/OutcomeSheet';
import { Sheet } from '@/components/sheets/Sheet';
import { NAVIGATION, returnTo } from '@/core/navigation';
import { getText } from '@/core/texts';
import { colors, Images } from '@/core/theme';
import { isEmpty } from '@/core/utils';
import { useFields } from '@/state/hooks';
import { useRequest } from '@/state/useRequest';
import { openRequest } from '../doors';
import { getOloStoreOngoingReqStatus } from '../state';

const { OLO_NEW_CONSOLIDATED_DETAILS: overview } = NAVIGATION;
const close = () => returnTo(overview);
const proceed = () => openRequest(overview);

const Message = ({ children }: { children: ReactNode }) => (
  <View style={styles.message}>{children}</View>
);

/** Checks after the choice of a store whether it already has a request. */
export const OloStatusRefreshed = () => {
  const { selectedOLOStore: store } = useFields('oloRevampState', 'selectedOLOStore');
  const ongoing = useRequest(
    'oloRevampState',
    'oloStoreOngoingReqResp',
    store && (() => getOloStoreOngoingReqStatus(store)),
    [store],
  );
  const { data, isLoading } = ongoing;

  if (!isLoading && data && (isEmpty(data) || data.oloRequestId)) {
    return (
      <OutcomeSheet
        picture={Images.olo_revamp.redExclamation}
        title={getText('cantRaise')}
        text={getText('looksLike')}
        buttonText={getText('Okay')}
        onClose={close}
      />
    );
  }
  return (
    <Sheet flexValue={2.4} onClose={close}>
      <Answer
        request={ongoing}
        loader={
          <Message>
            <ActivityIndicator size="large" color={colors.themeColor} />
            <CText look="message" textMessage={getText('fetchStoreStatus')} style={styles.text} />
          </Message>
        }
        failure={
          <Message>
            <NoDataAvailable message={getText('someErrorOccMsg')} />
            <CButton
              testID="closeBtn"
              buttonText={getText('Close')}
              isOfflineModeEnabled
              onButtonClick={close}
            />
          </Message>
        }
      >
        {() => (
          <Message>
            <View style={styles.texts}>
              <CText
                look="heading"
                role="heading"
                textMessage={getText('statusRefreshed')}
                style={styles.text}
              />
              <CText
                look="message"
                textMessage={getText('currOloStatusUpdated')}
                style={styles.text}
              />
            </View>
            <CButton testID="proceedBtn" buttonText={getText('Proceed')} onButtonClick={proceed} />
          </Message>
        )}
      </Answer>
    </Sheet>
  );
};

const styles = StyleSheet.create({
  message: { flexGrow: 1, justifyContent: 'space-evenly', padding: 20 },
  texts: { gap: 8 },
  text: { textAlign: 'center' },
});
