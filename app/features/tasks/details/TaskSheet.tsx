import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { CText } from '@/components/CText';
import { Sheet } from '@/components/sheets/Sheet';
import { navigateBack } from '@/core/navigation';

interface Props {
  title: string;
  /** At the right of the title. */
  aside?: ReactNode;
  /** What can be done, at the foot. */
  footer: ReactNode;
  children: ReactNode;
}

/** A high sheet about one task. */
export const TaskSheet = ({ title, aside, footer, children }: Props) => (
  <Sheet flexValue={0.15} onClose={navigateBack}>
    <View style={styles.head}>
      <CText look="title" role="heading" textMessage={title} style={styles.title} />
      {aside}
    </View>
    <ScrollView
      keyboardShouldPersistTaps="handled"
      showsVerticalScrollIndicator={false}
      style={styles.body}
      contentContainerStyle={styles.content}
    >
      {children}
    </ScrollView>
    <View style={styles.footer}>{footer}</View>
  </Sheet>
);

const styles = StyleSheet.create({
  head: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    minHeight: 44,
    marginTop: 12,
    paddingHorizontal: 20,
  },
  title: { flex: 1 },
  body: { flexGrow: 1, flexShrink: 1 },
  content: { paddingHorizontal: 20, paddingBottom: 20 },
  footer: { paddingTop: 8, paddingBottom: 16, paddingHorizontal: 20 },
});
