import type { ComponentProps, ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { CText } from '@/components/CText';
import { BackTitle } from './BackTitle';

interface Props extends Omit<ComponentProps<typeof BackTitle>, 'style'> {
  /** False: the title has no arrow, and nothing leads back. */
  hasArrow?: boolean;
  /** Of the row. */
  style?: StyleProp<ViewStyle>;
  rowID?: string;
  /** Stands at the other end. */
  children?: ReactNode;
}

/** The first row of a sheet or a module: its title, and something that belongs to it. */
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
