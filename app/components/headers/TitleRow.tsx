import type { ComponentProps, ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { CText } from '@/components/CText';
import { BackTitle } from './BackTitle';

interface Props extends Omit<ComponentProps<typeof BackTitle>, 'style'> {
  /** False hides the back arrow. */
  hasArrow?: boolean;
  style?: StyleProp<ViewStyle>;
  rowID?: string;
  /** Shown at the right. */
  children?: ReactNode;
}

/** A title with a back arrow and something at the right. */
export const TitleRow = ({ hasArrow = true, style, rowID, children, ...title }: Props) => (
  <View testID={rowID} style={[styles.row, style]}>
    {hasArrow ? (
      <BackTitle {...title} />
    ) : (
      <CText
        look={title.look}
        testID={title.titleID}
        textMessage={title.title}
        style={[styles.title, title.titleStyle]}
      />
    )}
    {children}
  </View>
);

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 12,
    minHeight: 44,
  },
  title: { flexShrink: 1 },
});
