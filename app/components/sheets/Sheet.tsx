import { useFocusEffect } from '@react-navigation/native';
import { type ReactNode, useCallback, useEffect, useRef } from 'react';
import { Modal, StyleSheet, View } from 'react-native';
import { colors } from '@/core/theme';
import { onHardwareBack } from '@/platform/hardwareBack';
import { ScreenContainerHOC } from './ScreenContainerHOC';
import { useCover } from './SheetFrame';

interface Props {
  /** The height left above the sheet, in sheets. */
  flexValue: number;
  onClose: () => void;
  /** What the phone's back button does, where that is something else. */
  onBack?: () => void;
  children: ReactNode;
}

/** Gives the newest handler under a name that stays. */
const useLatest = (handler: () => void) => {
  const latest = useRef(handler);
  latest.current = handler;
  return useCallback(() => {
    latest.current();
    return true;
  }, []);
};

/** A sheet with a way of its own to close, which the phone's back button takes, too. */
export const Sheet = ({ flexValue, onClose, onBack = onClose, children }: Props) => {
  const back = useLatest(onBack);
  // Only while it is on top: a sheet above may leave the button as it is.
  useFocusEffect(useCallback(() => onHardwareBack(back), [back]));
  return (
    <ScreenContainerHOC flexValue={flexValue} isControlledNavigation onClosePress={onClose}>
      {children}
    </ScreenContainerHOC>
  );
};

/** A sheet that belongs to the screen below it and lies over it. */
export const SheetModal = ({
  visible,
  ...sheet
}: Omit<Props, 'onBack'> & { visible: boolean; testID?: string }) => {
  const close = useLatest(sheet.onClose);
  useCover(visible);
  // Browsers go back past a modal.
  useEffect(() => (visible ? onHardwareBack(close) : undefined), [visible, close]);
  return (
    <Modal
      testID={sheet.testID}
      transparent
      statusBarTranslucent
      animationType="fade"
      visible={visible}
      onRequestClose={close}
    >
      <View style={styles.dimmed}>
        <ScreenContainerHOC
          flexValue={sheet.flexValue}
          isControlledNavigation
          onClosePress={sheet.onClose}
        >
          {sheet.children}
        </ScreenContainerHOC>
      </View>
    </Modal>
  );
};

const styles = StyleSheet.create({
  dimmed: { flex: 1, backgroundColor: colors.containerGrey },
});
