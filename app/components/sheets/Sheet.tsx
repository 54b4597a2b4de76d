import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { AboveBar } from '@/components/AboveBar';
import { colors } from '@/core/theme';
import { useBackButton } from '../useBackButton';
import { ScreenContainerHOC } from './ScreenContainerHOC';
import { ScreenModal } from './ScreenModal';
import { useCover } from './SheetFrame';

interface Props {
  /** The height of the free space above the sheet, relative to the sheet. */
  flexValue: number;
  onClose: () => void;
  /** The action of the phone's back button, if it differs from `onClose`. */
  onBack?: () => void;
  children: ReactNode;
}

/** A sheet with its own close action, which the phone's back button uses, too. */
export const Sheet = ({ flexValue, onClose, onBack = onClose, children }: Props) => {
  useBackButton(onBack);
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
  useCover(visible);
  return (
    <ScreenModal
      testID={sheet.testID}
      transparent
      statusBarTranslucent
      animationType="fade"
      visible={visible}
      onClose={sheet.onClose}
    >
      <AboveBar style={styles.dimmed}>
        <ScreenContainerHOC
          closeID={sheet.closeID}
          flexValue={sheet.flexValue}
          isControlledNavigation
          onClosePress={sheet.onClose}
        >
          {sheet.children}
        </ScreenContainerHOC>
      </AboveBar>
    </ScreenModal>
  );
};

const styles = StyleSheet.create({
  dimmed: { backgroundColor: colors.containerGrey },
});
