import { useFocusEffect } from '@react-navigation/native';
import { type ReactNode, useCallback, useEffect, useRef } from 'react';
import { Modal, StyleSheet, View } from 'react-native';
import { colors } from '@/core/theme';
import { onHardwareBack } from '@/platform/hardwareBack';
import { ScreenContainerHOC } from './ScreenContainerHOC';
import { useCover } from './SheetFrame';

interface Props {
  /** The height of the free space above the sheet, relative to the sheet. */
  flexValue: number;
  onClose: () => void;
  /** The action of the phone's back button, if it differs from `onClose`. */
  onBack?: () => void;
  children: ReactNode;
}

/** A stable function that always calls the latest handler. */
const useLatest = (handler: () => void) => {
  const latest = useRef(handler);
  latest.current = handler;
  return useCallback(() => {
    latest.current();
    return true;
  }, []);
};

/** A sheet with its own close action, which the phone's back button uses, too. */
export const Sheet = ({ flexValue, onClose, onBack = onClose, children }: Props) => {
  const back = useLatest(onBack);
  // Registered only while the sheet is on top: a sheet above it may have no handler.
  useFocusEffect(useCallback(() => onHardwareBack(back), [back]));
  return (
    <ScreenContainerHOC flexValue={flexValue} isControlledNavigation onClosePress={onClose}>
      {children}
    </ScreenContainerHOC>
  );
};

/** A sheet that is part of a screen instead of a route. */
export const SheetModal = ({
  visible,
  ...sheet
}: Omit<Props, 'onBack'> & { visible: boolean; testID?: string; closeID?: string }) => {
  const close = useLatest(sheet.onClose);
  useCover(visible);
  // In browsers, going back would leave the screen below the modal.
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
          closeID={sheet.closeID}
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
