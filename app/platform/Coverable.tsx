import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

interface Props {
  isCovered: boolean;
  /** Takes the keyboard when it opens, as a sheet does. */
  takesFocus?: boolean;
  children: ReactNode;
}

/** Something that another thing may lie over: nobody reaches it meanwhile. */
export const Coverable = ({ isCovered, children }: Props) => (
  <View aria-hidden={isCovered} style={styles.fill}>
    {children}
  </View>
);

const styles = StyleSheet.create({ fill: { flex: 1 } });
