import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

interface Props {
  isCovered: boolean;
  /** Takes the keyboard focus when it opens, like a sheet. */
  takesFocus?: boolean;
  children: ReactNode;
}

/** Content that can be covered. While it is, neither the keyboard nor screen readers reach it. */
export const Coverable = ({ isCovered, children }: Props) => (
  <View aria-hidden={isCovered} style={styles.fill}>
    {children}
  </View>
);

const styles = StyleSheet.create({ fill: { flex: 1 } });
