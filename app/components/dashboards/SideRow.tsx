import type { ReactNode } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { hasMouse } from '@/platform/device';

/** A row of tiles that scrolls sideways up to the card's edges. */
export const SideRow = ({ children }: { children: ReactNode }) => (
  <ScrollView
    horizontal
    showsHorizontalScrollIndicator={hasMouse}
    style={styles.strip}
    contentContainerStyle={styles.row}
  >
    {children}
  </ScrollView>
);

const styles = StyleSheet.create({
  strip: { flexGrow: 0, marginHorizontal: -12 },
  row: { gap: 8, paddingHorizontal: 12 },
});
