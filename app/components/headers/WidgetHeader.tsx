import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { CText } from '@/components/CText';

interface Props {
  title: string;
  /** Links next to the title. */
  children?: ReactNode;
}

/** The title of a home card. */
export const WidgetHeader = ({ title, children }: Props) => (
  <View style={styles.header}>
    <CText look="strong" role="heading" textMessage={title} style={styles.title} />
    {children}
  </View>
);

const styles = StyleSheet.create({
  header: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  title: { flex: 1, letterSpacing: 1, textTransform: 'uppercase' },
});
