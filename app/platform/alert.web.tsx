import { useEffect, useState } from 'react';
import {
  type AlertButton,
  type AlertOptions,
  Modal,
  Pressable,
  StyleSheet,
  Text,
  View,
} from 'react-native';
import { onHardwareBack } from './hardwareBack';

interface Dialog {
  title: string;
  message?: string;
  buttons: AlertButton[];
  options: AlertOptions;
}

let queue: Dialog[] = [];
let redraw = () => {};

export const showAlert = (
  title: string,
  message?: string,
  buttons: AlertButton[] = [{ text: 'OK' }],
  options: AlertOptions = {},
) => {
  queue = [...queue, { title, message, buttons, options }];
  redraw();
};

/** Draws dialogs like a phone's, above everything else. */
export const AlertHost = () => {
  const [, setCount] = useState(0);
  useEffect(() => {
    redraw = () => setCount((count) => count + 1);
    redraw();
    return () => {
      redraw = () => {};
    };
  }, []);

  const [dialog] = queue;
  const close = (then?: () => void) => {
    queue = queue.slice(1);
    redraw();
    then?.();
  };
  const dismiss = dialog?.options.cancelable ? () => close(dialog.options.onDismiss) : undefined;
  // Like on phones, going back never leaves the screen below a dialog.
  useEffect(
    () =>
      dialog &&
      onHardwareBack(() => {
        dismiss?.();
        return true;
      }),
    [dialog],
  );
  if (!dialog) return null;
  const { title, message, buttons } = dialog;

  return (
    <Modal transparent visible onRequestClose={dismiss}>
      {/* Without a place in the tab order, so that the first button gets the focus. */}
      <Pressable style={styles.backdrop} onPress={dismiss} tabIndex={-1}>
        <Pressable style={styles.box} role="alertdialog" aria-label={title} tabIndex={-1}>
          <Text style={styles.title}>{title}</Text>
          {message ? <Text style={styles.message}>{message}</Text> : null}
          <View style={styles.row}>
            {buttons.map(({ text, style, onPress }) => (
              <Pressable
                key={text}
                role="button"
                style={({ pressed }) => [styles.button, pressed && styles.pressed]}
                onPress={() => close(onPress)}
              >
                <Text style={[styles.label, style && styles[style]]}>{text}</Text>
              </Pressable>
            ))}
          </View>
        </Pressable>
      </Pressable>
    </Modal>
  );
};

const styles = StyleSheet.create({
  backdrop: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'rgba(0, 0, 0, 0.45)',
  },
  box: {
    width: 300,
    maxWidth: '90%',
    paddingTop: 20,
    borderRadius: 14,
    backgroundColor: '#FFFFFF',
    overflow: 'hidden',
  },
  title: { paddingHorizontal: 20, fontSize: 17, fontWeight: '600', textAlign: 'center' },
  message: {
    paddingHorizontal: 20,
    marginTop: 6,
    fontSize: 14,
    lineHeight: 20,
    textAlign: 'center',
  },
  row: { flexDirection: 'row', marginTop: 20 },
  button: {
    flex: 1,
    paddingVertical: 13,
    paddingHorizontal: 8,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderColor: '#CACCCF',
  },
  pressed: { backgroundColor: '#F0F0F0' },
  label: { fontSize: 16, textAlign: 'center', color: '#0A6CCF' },
  default: {},
  cancel: { fontWeight: '600' },
  destructive: { color: '#DF5252' },
});
