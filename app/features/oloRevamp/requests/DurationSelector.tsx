/*
 * Lets the user step through a fixed ring of periods, backwards with the mirrored arrow and
 * forwards by pressing the text or the other arrow. The chosen period lives in the parent, which
 * gets the new one through onChange.
 */
import { Image, StyleSheet, View } from 'react-native';
import { CText } from '@/components/CText';
import { Touchable } from '@/components/Touchable';
import { getText } from '@/core/texts';
import { colors, Images } from '@/core/theme';
import { fontScaling } from '@/core/utils';

/** The periods in the order of the arrows. */
const PERIODS = [getText('thisMonth'), getText('lastMonth'), getText('thisWeek')];
/**
 * The translated label itself is the value of a period, so a parent should start with this
 * constant and keep the strings unchanged for the lookup to work.
 */
export const FIRST_PERIOD = PERIODS[0];

interface Props {
  period: string;
  onChange: (period: string) => void;
}

export const DurationSelector = ({ period, onChange }: Props) => {
  // Adding the length keeps the index from going negative: one step back from the first period is
  // (0 - 1 + 3) % 3 = 2, the last one, and one step on from the last is (2 + 1 + 3) % 3 = 0.
  const at = (distance: number) =>
    PERIODS[(PERIODS.indexOf(period) + distance + PERIODS.length) % PERIODS.length];

  return (
    <View style={styles.box}>
      <Touchable
        testID="previousPeriod"
        aria-label={at(-1)}
        onPress={() => onChange(at(-1))}
        style={styles.previous}
      >
        <Image source={Images.olo_revamp.oloRightArrow} style={[styles.icon, styles.mirrored]} />
      </Touchable>
      <Touchable testID="durationSelector" onPress={() => onChange(at(1))} style={styles.next}>
        <CText look="body" textMessage={period} numberOfLines={1} style={styles.text} />
        <Image source={Images.olo_revamp.oloRightArrow} style={styles.icon} />
      </Touchable>
    </View>
  );
};

const styles = StyleSheet.create({
  box: { flexDirection: 'row', minHeight: 40, borderRadius: 8, backgroundColor: colors.white },
  previous: { justifyContent: 'center', paddingLeft: 14, paddingRight: 10 },
  next: { flexDirection: 'row', alignItems: 'center', gap: 6, paddingLeft: 2, paddingRight: 8 },
  icon: { width: fontScaling(14), height: fontScaling(14) },
  mirrored: { transform: [{ scaleX: -1 }] },
  text: {
    minWidth: fontScaling(82),
    textAlign: 'center',
  },
});
