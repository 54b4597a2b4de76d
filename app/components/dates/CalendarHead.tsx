import type { Dayjs } from 'dayjs';
import { memo } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { CText } from '@/components/CText';
import { Touchable } from '@/components/Touchable';
import { getText } from '@/core/texts';
import { colors, Images } from '@/core/theme';

export const YEARS_SHOWN = 12;

/** How far the arrows move in each view. */
const STEPS = { days: [1, 'month'], months: [1, 'year'], years: [YEARS_SHOWN, 'year'] } as const;

export type CalendarView = keyof typeof STEPS;

interface Props {
  month: Dayjs;
  monthName: string;
  view: CalendarView;
  isForRevamp: boolean;
  /** The given month, or the nearest one that can be shown. */
  getMonth: (date: Dayjs) => Dayjs;
  onMonth: (month: Dayjs) => void;
  onView: (view: CalendarView) => void;
}

/** The month and the year between two arrows. A tap on one of them opens its choices. */
export const CalendarHead = ({
  month,
  monthName,
  view,
  isForRevamp,
  getMonth,
  onMonth,
  onView,
}: Props) => {
  const isBand = view === 'days' && !isForRevamp;

  const arrow = (direction: 'left' | 'right') => {
    const [count, unit] = STEPS[view];
    const target = getMonth(month.add(direction === 'left' ? -count : count, unit));
    const isLast = target.isSame(month, 'month');
    return (
      <Touchable
        aria-label={getText(direction === 'left' ? 'Previous' : 'next')}
        disabled={isLast}
        onPress={() => onMonth(target)}
        style={[styles.arrowArea, isLast && styles.unavailable]}
      >
        <CalendarArrow
          direction={direction}
          isDarkIcon={view !== 'days'}
          isForRevamp={isForRevamp}
        />
      </Touchable>
    );
  };

  const title = (text: string | number, opened: CalendarView) => (
    <Touchable
      aria-expanded={view === opened}
      onPress={() => onView(view === opened ? 'days' : opened)}
      style={styles.titleArea}
    >
      <CText look="subtitle" textMessage={text} style={isBand && styles.titleOnBand} />
    </Touchable>
  );

  return (
    <View style={[styles.header, isBand && styles.band]}>
      {arrow('left')}
      <View style={styles.titles}>
        {title(monthName, 'months')}
        {title(month.year(), 'years')}
      </View>
      {arrow('right')}
    </View>
  );
};

interface ArrowProps {
  direction: 'left' | 'right';
  isDarkIcon: boolean;
  isForRevamp?: boolean;
}

const CalendarArrow = memo(({ direction, isDarkIcon, isForRevamp = false }: ArrowProps) => {
  const isLeft = direction === 'left';
  const { previous_arrow, next_arrow, back_arrow } = Images.images;
  const { previousBlueArrow, nextBlueArrow } = Images.rainMode;
  if (isDarkIcon) {
    return <Image source={back_arrow} style={[styles.arrow, !isLeft && styles.mirrored]} />;
  }
  const [previous, next] = isForRevamp
    ? [previousBlueArrow, nextBlueArrow]
    : [previous_arrow, next_arrow];
  return <Image source={isLeft ? previous : next} style={styles.arrow} />;
});

export const HEADER_HEIGHT = 48;

const styles = StyleSheet.create({
  header: { flexDirection: 'row', alignItems: 'center', height: HEADER_HEIGHT },
  band: {
    borderTopLeftRadius: 16,
    borderTopRightRadius: 16,
    backgroundColor: colors.primary,
  },
  titles: { flex: 1, flexDirection: 'row', justifyContent: 'center' },
  titleArea: { height: 44, justifyContent: 'center', paddingHorizontal: 6 },
  titleOnBand: { color: colors.white },
  arrowArea: { width: 48, height: 48, alignItems: 'center', justifyContent: 'center' },
  arrow: { width: 20, height: 20 },
  mirrored: { transform: [{ scaleX: -1 }] },
  unavailable: { opacity: 0.3 },
});
