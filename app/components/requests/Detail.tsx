import type { ReactNode } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import type { Picture } from '@/core/theme/images';
import { fontScaling } from '@/core/utils';
import { LabelledValue } from './LabelledValue';

interface Props {
  icon: Picture;
  label: string;
  value?: string;
  children?: ReactNode;
  testID?: string;
  labelID?: string;
}

/** A labelled value with an icon. */
export const Detail = ({ icon, ...value }: Props) => (
  <View style={styles.detail}>
    <Image source={icon} resizeMode="contain" style={styles.icon} />
    <LabelledValue small numberOfLines={0} {...value} style={styles.value} />
  </View>
);

const styles = StyleSheet.create({
  detail: { flexDirection: 'row', gap: 10 },
  icon: { width: fontScaling(18), height: fontScaling(18) },
  value: { flex: 1 },
});
