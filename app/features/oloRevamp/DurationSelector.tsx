/*
 * Renders a one-line picker that steps through a fixed ring of period labels. It holds no state:
 * the parent passes the current label and receives the next one through the callback, so the text
 * changes only once the parent passes the new label back. The whole box steps forward, and the
 * arrow nested in it steps back.
 */
import { Image, StyleSheet } from 'react-native';
import { CText } from '@/components/CText';
import { Touchable } from '@/components/Touchable';
import { getText } from '@/core/texts';
import { colors, fonts, Images } from '@/core/theme';
import { fontScaling } from '@/core/utils';

/** The periods by their labels, in the order of the arrows. */
const PERIODS = [getText('thisMonth'), getText('lastMonth'), getText('thisWeek')];
export const FIRST_PERIOD = PERIODS[0];

interface Props {
  period: string;
  onChange: (period: string) => void;
}

export const DurationSelector = ({ period, onChange }: Props) => {
  // Adding the length before the remainder keeps the index from going negative: from index 0 a
  // step of -1 gives (0 - 1 + 3) % 3 = 2, the last period. A label that is not in the list has
  // index -1, so a step forward lands on the first period.
  const turn = (by: number) => () =>
    onChange(PERIODS[(PERIODS.indexOf(period) + by + PERIODS.length) % PERIODS.length]);

  return (
    <Touchable testID="durationSelector" onPress={turn(1)} style={styles.box}>
      <Touchable
        testID="previousPeriod"
        aria-label={`‹ ${period}`}
        onPress={turn(-1)}
        hitSlop={8}
        style={styles.arrow}
      >
        <Image source={Images.olo_revamp.oloRightArrow} style={[styles.icon, styles.back]} />
      </Touchable>
      <CText textMessage={period} numberOfLines={1} style={styles.text} />
      <Image source={Images.olo_revamp.oloRightArrow} style={styles.icon} />
    </Touchable>
  );
};

const styles = StyleSheet.create({
  box: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    minWidth: '34%',
    minHeight: 40,
    paddingHorizontal: 8,
    borderRadius: 8,
    backgroundColor: colors.white,
  },
  arrow: { justifyContent: 'center' },
  icon: { width: fontScaling(14), height: fontScaling(14) },
  back: { transform: [{ scaleX: -1 }] },
  text: {
    marginHorizontal: 6,
    color: colors.charcoal,
    fontSize: fontScaling(14),
    fontFamily: fonts.families2.medium,
  },
});
