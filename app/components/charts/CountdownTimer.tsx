import { memo, useEffect, useMemo, useRef } from 'react';
import { Animated, Easing, StyleSheet, View } from 'react-native';
import { CText } from '@/components/CText';
import { useClock } from '@/components/useClock';
import { AppConstants } from '@/core/constants';
import { getText } from '@/core/texts';
import { colors, fonts } from '@/core/theme';
import { type DateValue, getRemainingMinSec } from '@/core/utils/dates';
import { getServerTime } from '@/network/serverClock';
import { Ring } from './Ring';
import { useGlide } from './useGlide';

const { OTR, EOD, REMAINING_TIME } = AppConstants;

interface Props {
  /** The total duration in seconds. */
  seconds?: number;
  /** The start time by the server's clock. */
  dateTime?: DateValue;
  /**
   * The remaining seconds as counted by the server. If negative, they are computed from `dateTime`.
   */
  remainingTime?: number | null;
  ContainerSize?: number;
  StrokeWidth?: number;
  /** The style of the home: a dot that moves along a dashed ring. */
  isDashedTimer?: boolean;
  /** Shows the duration without counting down. */
  isInventory?: boolean;
  /** Has no fixed end: lasts until the end of the day or until somebody ends it. */
  isDurationEOD?: boolean;
  isDurationOTR?: boolean;
  /** Shown below the time until it has run out. */
  status?: string;
  /** Called when the count reaches zero. */
  updateParent?: () => void;
}

type Time = Required<Pick<Props, 'seconds' | 'remainingTime' | 'isInventory'>> &
  Pick<Props, 'dateTime'>;

const toSeconds = (time: DateValue) => Math.floor(new Date(time as number).getTime() / 1000);

/** Counted by the phone's clock, so it is right again after the phone has slept. */
const useSecondsLeft = ({ seconds, dateTime, remainingTime, isInventory }: Time) => {
  const isGiven = remainingTime === null || remainingTime >= 0;
  // The server's count refers to the moment when it arrived.
  const end = useMemo(() => {
    const now = toSeconds(Date.now());
    if (isGiven) return now + Number(remainingTime);
    return now + toSeconds(dateTime ?? 0) + seconds - toSeconds(getServerTime()) || 0;
  }, [isGiven, remainingTime, dateTime, seconds]);
  const isRunning = !isInventory && end > toSeconds(Date.now());
  const left = end - useClock(isRunning);
  return {
    isWaiting: isInventory || (!isGiven && left > seconds),
    left: Math.max(left, 0),
  };
};

/** A ring that shows the remaining time. */
export const CountdownTimer = memo((props: Props) => {
  const { seconds = 30, dateTime, remainingTime = -1, isInventory = false } = props;
  const { ContainerSize: size = 150, StrokeWidth: width = 8, isDashedTimer = false } = props;
  const { isDurationEOD, isDurationOTR, status = REMAINING_TIME, updateParent } = props;

  const { isWaiting, left } = useSecondsLeft({ seconds, dateTime, remainingTime, isInventory });
  const count = isWaiting ? seconds : left;
  const isOver = count === 0;
  const tell = useRef(updateParent);
  tell.current = updateParent;
  useEffect(() => {
    if (isOver) tell.current?.();
  }, [isOver]);

  const percent = isDurationOTR ? 99 : Math.min((count * 100) / (seconds || 1), 100);
  const share = useGlide(percent, Easing.inOut(Easing.ease), 250);
  const accent = isDashedTimer ? colors.blackColor : colors.themeColor;
  const isGrey = isOver && !isDurationOTR && !updateParent;
  const color = isGrey ? colors.lightGrey : accent;
  const track = isDashedTimer ? colors.home_widget_stroke : colors.lightGrey;

  const label = isWaiting ? getText('Duration') : isOver ? REMAINING_TIME : status;
  const middle = (isDurationOTR && OTR) || (isDurationEOD && EOD) || getRemainingMinSec(count);
  return (
    <View role="timer" aria-label={`${middle} ${label}`}>
      {isDashedTimer ? null : <Crown size={size} width={width} color={color} />}
      <Ring
        percent={share}
        size={size}
        width={width}
        color={accent}
        track={track}
        dash={isDashedTimer ? 10 : undefined}
      >
        <CText textMessage={middle} style={[styles.count, { fontSize: size / 6 }]} />
        <CText textMessage={label} style={[styles.label, { fontSize: size / 10 }]} />
      </Ring>
      {isDashedTimer && !isOver ? <Rider share={share} size={size} width={width} /> : null}
    </View>
  );
});

interface PartProps {
  size: number;
  width: number;
}

/** The button and the crown of a stop watch. */
const Crown = ({ size, width, color }: PartProps & { color: string }) => {
  const bar = { width, borderRadius: width / 2, backgroundColor: color };
  return (
    <View style={styles.crown}>
      <View style={[bar, { width: size / 4, height: width }]} />
      <View style={[bar, { height: width * 1.5, borderRadius: 0 }]} />
      <View
        style={[styles.knob, bar, { height: width * 2, right: size * 0.13, top: width * 2.5 }]}
      />
    </View>
  );
};

/** A dot at the end of the arc. */
const Rider = ({ share, size, width }: PartProps & { share: Animated.Value }) => {
  const rotate = share.interpolate({ inputRange: [0, 100], outputRange: ['0deg', '360deg'] });
  const diameter = width * 2.5;
  return (
    <Animated.View style={[styles.orbit, { width: size, height: size, transform: [{ rotate }] }]}>
      <View
        style={{
          width: diameter,
          height: diameter,
          marginTop: (width - diameter) / 2,
          borderRadius: diameter,
          backgroundColor: colors.primary,
        }}
      />
    </Animated.View>
  );
};

const styles = StyleSheet.create({
  count: { color: colors.lightBlackColor, fontFamily: fonts.families2.semiBold },
  label: {
    color: colors.lightBlackColor,
    fontFamily: fonts.families2.medium,
    textAlign: 'center',
  },
  crown: { alignItems: 'center' },
  knob: { position: 'absolute', transform: [{ rotate: '40deg' }] },
  orbit: { position: 'absolute', alignItems: 'center', pointerEvents: 'none' },
});
