import { StyleSheet, View } from 'react-native';
import { CText } from '@/components/CText';
import { Touchable } from '@/components/Touchable';
import { readable } from '@/core/theme';

interface Props {
  title?: string | null;
  subtitle?: string;
  time: string;
  /** The colour of the time and of the edge; red is urgent. */
  color: string;
  onPress: () => void;
  testID?: string;
}

/** A recent entry on a home card. */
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
