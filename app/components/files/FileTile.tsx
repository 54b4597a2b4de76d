import type { ReactNode } from 'react';
import { ActivityIndicator, Image, StyleSheet, View } from 'react-native';
import { CText } from '@/components/CText';
import { Touchable } from '@/components/Touchable';
import { getText } from '@/core/texts';
import { colors, Images } from '@/core/theme';

interface Props {
  testID?: string;
  onRemove: () => void;
  /** The file is being uploaded. */
  isBusy?: boolean;
  /** The upload has failed. A tap retries it. */
  onRetry?: () => void;
  disabled?: boolean;
  children: ReactNode;
}

/** A file of a form, with a button that removes it. */
export const FileTile = ({ testID, onRemove, isBusy, onRetry, disabled, children }: Props) => (
  <View style={tiles.photo}>
    {children}
    {isBusy ? (
      <View testID="uploading" style={[styles.cover, styles.busy]}>
        <ActivityIndicator color={colors.themeColor} />
      </View>
    ) : null}
    {onRetry ? (
      <Touchable
        testID="retryUpload"
        disabled={disabled}
        onPress={onRetry}
        style={[styles.cover, styles.failed]}
      >
        <CText look="link" color={colors.errorText} textMessage={getText('Retry')} />
      </Touchable>
    ) : null}
    <Touchable
      testID={testID}
      aria-label={getText('remove')}
      hitSlop={10}
      disabled={disabled}
      onPress={onRemove}
      style={styles.badge}
    >
      <Image source={Images.olo_revamp.thickCrossIcon} style={styles.cross} />
    </Touchable>
  </View>
);

interface AddProps {
  testID: string;
  label: string;
  disabled?: boolean;
  /** A file is being added. */
  isBusy?: boolean;
  onPress: () => void;
}

export const AddTile = ({ testID, label, disabled, isBusy, onPress }: AddProps) => (
  <Touchable
    testID={testID}
    aria-label={label}
    disabled={disabled || isBusy}
    onPress={onPress}
    style={styles.add}
  >
    {isBusy ? (
      <ActivityIndicator color={colors.themeColor} />
    ) : (
      <Image source={Images.images.checkList.plus} style={styles.plus} />
    )}
  </Touchable>
);

const SIZE = 55;

export const tiles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', gap: 16, paddingTop: 12 },
  photo: { width: SIZE, height: SIZE },
});

const styles = StyleSheet.create({
  cover: {
    position: 'absolute',
    inset: 0,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 8,
  },
  busy: { backgroundColor: `${colors.white}b0`, pointerEvents: 'none' },
  failed: { borderWidth: 1.5, borderColor: colors.errorText, backgroundColor: colors.white },
  badge: {
    position: 'absolute',
    top: -8,
    right: -8,
    width: 22,
    height: 22,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 11,
    backgroundColor: colors.errorText,
  },
  cross: { width: 10, height: 10 },
  add: {
    width: SIZE,
    height: SIZE,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 8,
    backgroundColor: colors.aliceBlue,
  },
  plus: { width: 24, height: 24, tintColor: colors.themeColor },
});
