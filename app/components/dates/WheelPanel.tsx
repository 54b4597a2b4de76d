import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { CButton } from '@/components/buttons/CButton';
import { OloRequestHeader } from '@/components/headers/OloRequestHeader';
import { colors } from '@/core/theme';
import { ROW_HEIGHT, WHEEL_HEIGHT } from './Wheel';

interface Props {
  title: string;
  confirmText: string;
  isDisable?: boolean;
  onClose: () => void;
  onConfirm: () => void;
  /** Test identifier of the button. */
  testID?: string;
  /** The wheels and the words between them. */
  children: ReactNode;
}

/** The content of a sheet with wheels. A band marks the selected rows. */
export const WheelPanel = ({
  title,
  confirmText,
  isDisable,
  onClose,
  onConfirm,
  testID = 'confirmBtn',
  children,
}: Props) => (
  <View style={styles.sheet}>
    <OloRequestHeader backNavOnLeftTitle leftTitle={title} onBackPress={onClose} />
    <View style={styles.wheels}>
      <View style={styles.band} />
      {children}
    </View>
    <CButton
      testID={testID}
      buttonText={confirmText}
      isDisable={isDisable}
      isOfflineModeEnabled
      onButtonClick={onConfirm}
    />
  </View>
);

const styles = StyleSheet.create({
  sheet: {
    flexGrow: 1,
    flexShrink: 1,
    justifyContent: 'space-between',
    paddingHorizontal: 20,
    paddingBottom: 20,
  },
  wheels: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    // Shows fewer rows on small phones.
    flexShrink: 1,
    height: WHEEL_HEIGHT,
    overflow: 'hidden',
  },
  band: {
    position: 'absolute',
    top: '50%',
    left: 0,
    right: 0,
    height: ROW_HEIGHT,
    marginTop: -ROW_HEIGHT / 2,
    borderTopWidth: 1.5,
    borderBottomWidth: 1.5,
    borderColor: colors.moonMist,
  },
});
