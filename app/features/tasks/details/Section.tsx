import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { CText } from '@/components/CText';
import { colors } from '@/core/theme';
import { useFold } from '../useFold';

interface Props {
  title: string;
  children: ReactNode;
}

/** A section that can be closed. */
export const Section = ({ title, children }: Props) => {
  const [isOpen, arrow] = useFold(true, title);
  return (
    <View style={styles.section}>
      <View style={styles.head}>
        <CText
          look="strong"
          role="heading"
          textMessage={title.toUpperCase()}
          numberOfLines={2}
          style={styles.title}
        />
        {arrow}
      </View>
      {isOpen ? <View style={styles.content}>{children}</View> : null}
    </View>
  );
};

const styles = StyleSheet.create({
  section: { borderBottomWidth: 1, borderColor: colors.dividerColor },
  head: { flexDirection: 'row', alignItems: 'center', minHeight: 52, marginRight: -12 },
  title: { flex: 1, letterSpacing: 0.5 },
  content: { gap: 16, paddingBottom: 20 },
});
