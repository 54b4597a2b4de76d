import { StyleSheet } from 'react-native';
import { initialWindowMetrics } from 'react-native-safe-area-context';
import Toast, { type ToastConfigParams, type ToastShowParams } from 'react-native-toast-message';
import { CText } from '@/components/CText';
import { Touchable } from '@/components/Touchable';
import { getText } from '@/core/texts';
import { colors } from '@/core/theme';

const SHORT_MS = 2000;
const LONGEST_MS = 10_000;
/** The time that people need to read a letter. */
const LETTER_MS = 60;

/** Shows a text until it can be read. Anything but a text gives a general error message. */
export const ShowToastMessage = (
  message?: unknown,
  place?: Pick<ToastShowParams, 'position' | 'topOffset' | 'visibilityTime'>,
) => {
  const text = typeof message === 'string' ? message : getText('somethingWrongTryAgainMesg');
  const readingTime = Math.min(text.length * LETTER_MS, LONGEST_MS);
  Toast.show({ visibilityTime: Math.max(readingTime, SHORT_MS), ...place, text1: text });
};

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
    bottomOffset={100 + (initialWindowMetrics?.insets.bottom ?? 0)}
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
