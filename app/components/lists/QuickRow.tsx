import { StyleSheet, View } from 'react-native';
import { CText } from '@/components/CText';
import { Touchable } from '@/components/Touchable';
import { readable } from '@/core/theme';

interface Props {
  title?: string | null;
  subtitle?: string;
  time: string;
  /** Of the time, and of the edge: red for what is urgent. */
  color: string;
  onPress: () => void;
  testID?: string;
}

/** One of the few newest things that a card of the home shows. */
export const QuickRow = ({ title, subtitle, time, color, ...rest }: Props) => (
  <Touchable {...rest} style={[styles.row, { borderColor: color }]}>
    <View style={styles.texts}>
      <CText look="body" textMessage={title} numberOfLines={1} />
      {subtitle ? <CText look="caption" textMessage={subtitle} numberOfLines={1} /> : null}
    </View>
    <CText look="strong" color={readable(color)} textMessage={time} />
  </Touchable>
);

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    minHeight: 48,
    paddingLeft: 10,
    borderLeftWidth: 3,
  },
  texts: { flex: 1, gap: 2 },
});
