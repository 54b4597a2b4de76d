import { Image, StyleSheet, View } from 'react-native';
import { CButton } from '@/components/buttons/CButton';
import { CText } from '@/components/CText';
import { feature, recordClick } from '@/core/analytics';
import { navigateBack, useParams } from '@/core/navigation';
import { getText } from '@/core/texts';
import { colors, Images } from '@/core/theme';
import { fontScaling, hp } from '@/core/utils';
import type { ServerError } from '@/network/apiClient';
import { getReason } from '@/network/refusals';
import { useAppState } from '@/state/hooks';
import { goHome } from './goHome';
import { ScrollScreenContainerHOC } from './ScrollScreenContainerHOC';

export interface FailureParams {
  /** The server's error. Missing texts are replaced by general ones. */
  error?: ServerError;
  /** Set if the phone is offline. */
  isNetInfo?: boolean;
  isRevamp?: boolean;
}

const cancel = () => {
  recordClick(getText('Cancel'), feature.olo);
  goHome();
};

const retry = () => {
  recordClick(getText('Retry'), feature.olo);
  navigateBack();
};

/** Explains why a request failed. The screen below can send it again. */
export const FailureRequest = () => {
  const { error: failure, isNetInfo = false, isRevamp = false } = useParams('FailureRequest');
  const error = failure && getReason(failure) ? failure : undefined;
  const isConnected = useAppState((state) => state.connectivityReducer.isConnected);
  const isOnline = isConnected && !isNetInfo;

  const title = isOnline
    ? (error?.error ?? getText('somethingWentWrong'))
    : getText('Connectivity_Header');
  const description = isOnline
    ? (error?.error_description ?? getText('failureDescription'))
    : getText('No_Internet_Connectivity');

  return (
    <ScrollScreenContainerHOC>
      <View style={styles.content}>
        <Image
          source={isRevamp ? Images.rainMode.infoIcon : Images.images.requestFail}
          style={isRevamp ? styles.revampIcon : styles.icon}
        />
        <CText look="subtitle" textMessage={title} style={styles.title} />
        {description === title ? null : (
          <CText look="message" textMessage={description} style={styles.description} />
        )}
        <View style={styles.buttons}>
          <CButton
            isOutLined
            isOfflineModeEnabled
            buttonText={getText('Cancel')}
            onButtonClick={cancel}
            buttonStyle={[styles.button, styles.cancel, isRevamp && styles.revampCancel]}
            buttonTextStyle={isRevamp && styles.revampCancelText}
          />
          <CButton
            isOfflineModeEnabled
            buttonText={getText(isOnline ? 'Retry' : 'Go_Back')}
            onButtonClick={retry}
            buttonStyle={styles.button}
          />
        </View>
      </View>
    </ScrollScreenContainerHOC>
  );
};

const styles = StyleSheet.create({
  content: { alignItems: 'center', paddingTop: 30, paddingBottom: 20, paddingHorizontal: 20 },
  icon: { width: fontScaling(40), height: fontScaling(40) },
  revampIcon: { width: 100, height: 100 },
  title: {
    marginTop: 16,
    textAlign: 'center',
  },
  description: {
    marginTop: 8,
    textAlign: 'center',
  },
  buttons: {
    flexDirection: 'row',
    justifyContent: 'center',
    gap: '2.5%',
    width: '100%',
    marginTop: 24,
  },
  button: { width: '42.5%', height: Math.max(hp('5%'), 44) },
  cancel: { borderWidth: 1, borderColor: colors.lightGray },
  revampCancel: { borderColor: colors.themeColor },
  revampCancelText: { color: colors.themeColor },
});
