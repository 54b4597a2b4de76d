import { StyleSheet } from 'react-native';
import Toast, { type ToastConfigParams, type ToastShowParams } from 'react-native-toast-message';
import { CText } from '@/components/CText';
import { Touchable } from '@/components/Touchable';
import { getText } from '@/core/texts';
import { colors } from '@/core/theme';

const SHORT_MS = 2000;

/** Shows a text for a moment. Anything but a text gives a general error message. */
export const ShowToastMessage = (
  message?: unknown,
  place?: Pick<ToastShowParams, 'position' | 'topOffset' | 'visibilityTime'>,
) =>
  Toast.show({
    ...place,
    text1: typeof message === 'string' ? message : getText('somethingWrongTryAgainMesg'),
  });

export const hideToast = () => Toast.hide();

const Message = ({ text1, isVisible, hide }: ToastConfigParams<unknown>) =>
  isVisible ? (
    <Touchable role="alert" style={styles.toast} onPress={() => hide()}>
      <CText
        look="body"
        color={colors.white}
        testID="toastMessageID"
        style={styles.text}
        textMessage={text1}
      />
    </Touchable>
  ) : null;

/** Rendered once, above all screens. */
export const ToastHost = () => (
  <Toast
    type="message"
    position="bottom"
    // Above the buttons at the bottom of most screens.
    bottomOffset={100}
    visibilityTime={SHORT_MS}
    config={{ message: (toast) => <Message {...toast} /> }}
  />
);

const styles = StyleSheet.create({
  toast: {
    maxWidth: '90%',
    minHeight: 40,
    justifyContent: 'center',
    paddingVertical: 10,
    paddingHorizontal: 20,
    borderRadius: 20,
    backgroundColor: 'rgba(40, 40, 40, 0.94)',
  },
  text: {
    lineHeight: 20,
    textAlign: 'center',
  },
});
