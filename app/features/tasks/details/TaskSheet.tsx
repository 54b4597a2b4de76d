import { type ReactNode, useRef } from 'react';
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
  /** Names what stands last: when another thing does, people are taken there. */
  last?: string;
  children: ReactNode;
}

/** A high sheet about one task. */
export const TaskSheet = ({ title, aside, footer, last, children }: Props) => {
  const body = useRef<ScrollView>(null);
  const seen = useRef(last);
  const showLast = () => {
    if (seen.current !== last) body.current?.scrollToEnd();
    seen.current = last;
  };
  return (
    <Sheet flexValue={0.15} onClose={navigateBack}>
      <View style={styles.head}>
        <CText look="title" role="heading" textMessage={title} style={styles.title} />
        {aside}
      </View>
      <ScrollView
        ref={body}
        onContentSizeChange={showLast}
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
};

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
