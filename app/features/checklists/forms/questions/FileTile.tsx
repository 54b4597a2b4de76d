import type { ReactNode } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { Touchable } from '@/components/Touchable';
import { colors, Images } from '@/core/theme';

interface Props {
  /** For the place among the others. */
  testID?: string;
  onRemove: () => void;
  children: ReactNode;
}

/** A photo or a file of an answer, with a cross that takes it away. */
export const FileTile = ({ testID, onRemove, children }: Props) => (
  <View style={styles.tile}>
    {children}
    <Touchable
      testID={testID}
      aria-label="Remove"
      hitSlop={10}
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
  onPress: () => void;
}

export const AddTile = ({ testID, label, onPress }: AddProps) => (
  <Touchable testID={testID} aria-label={label} onPress={onPress} style={styles.add}>
    <Image source={Images.images.checkList.plus} style={styles.plus} />
  </Touchable>
);

const SIZE = 55;

export const tiles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', gap: 16, paddingTop: 12 },
  photo: { width: SIZE, height: SIZE },
});

const styles = StyleSheet.create({
  tile: { width: SIZE, height: SIZE },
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
