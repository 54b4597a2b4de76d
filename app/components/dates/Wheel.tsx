import { memo, useEffect, useLayoutEffect, useRef, useState } from 'react';
import { type NativeScrollEvent, ScrollView, StyleSheet, View } from 'react-native';
import { CText } from '@/components/CText';
import { isIOS } from '@/core/constants/shared';
import { colors, fonts } from '@/core/theme';
import { fontScaling } from '@/core/utils';
import { turnInBrowser } from './turnInBrowser';

export const ROW_HEIGHT = 40;
/** Rows above and below the one in the middle. */
const MARGIN = 2;
export const WHEEL_HEIGHT = ROW_HEIGHT * (2 * MARGIN + 1);

const REST_MS = 150;

/** So many rows are drawn on both sides of the one in the middle. */
const DRAWN = 80;

interface Props {
  /** The wheel shows the numbers from 0 up to this one. */
  last: number;
  /** What stands for a number. */
  getText?: (row: number) => string | number;
  value: number;
  /** Each number that passes the middle. */
  onChange: (value: number) => void;
  /** The wheel has come to rest. */
  onRest?: () => void;
  label: string;
}

/** A column of numbers that turns by finger, mouse and mouse wheel. */
export const Wheel = ({ last, getText = (row) => row, value, onChange, onRest, label }: Props) => {
  const list = useRef<ScrollView>(null);
  const [first] = useState(value);
  const passed = useRef(value);
  const isHeld = useRef(false);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);

  const turnTo = (row: number, animated: boolean) =>
    list.current?.scrollTo({ y: row * ROW_HEIGHT, animated });

  useLayoutEffect(() => {
    turnTo(first, false);
    return turnInBrowser(list.current, ROW_HEIGHT);
  }, [first]);
  useEffect(() => () => clearTimeout(timer.current), []);

  // Somebody else has changed the number.
  useEffect(() => {
    if (value === passed.current) return;
    passed.current = value;
    turnTo(value, true);
  }, [value]);

  const latest = useRef(onRest);
  latest.current = onRest;
  const waitForRest = () => {
    clearTimeout(timer.current);
    timer.current = setTimeout(() => !isHeld.current && latest.current?.(), REST_MS);
  };

  const turn = ({ contentOffset }: NativeScrollEvent) => {
    const row = Math.min(last, Math.max(0, Math.round(contentOffset.y / ROW_HEIGHT)));
    if (row !== passed.current) {
      passed.current = row;
      onChange(row);
    }
    waitForRest();
  };

  const hold = (held: boolean) => () => {
    isHeld.current = held;
    waitForRest();
  };

  const [middle, setMiddle] = useState(value);
  if (Math.abs(value - middle) > DRAWN / 2) setMiddle(value);
  const top = Math.max(-MARGIN, middle - DRAWN);
  const bottom = Math.min(last + MARGIN, middle + DRAWN);
  const getRowText = (row: number) => (row < 0 || row > last ? '' : getText(row));

  return (
    <ScrollView
      ref={list}
      aria-label={label}
      style={styles.wheel}
      contentOffset={{ x: 0, y: first * ROW_HEIGHT }}
      // Browsers stop at each child instead of each interval.
      pagingEnabled
      snapToInterval={ROW_HEIGHT}
      decelerationRate={isIOS ? 'fast' : 'normal'}
      bounces={false}
      overScrollMode="never"
      showsVerticalScrollIndicator={false}
      nestedScrollEnabled
      scrollEventThrottle={16}
      onScroll={({ nativeEvent }) => turn(nativeEvent)}
      onTouchStart={hold(true)}
      onTouchEnd={hold(false)}
      onTouchCancel={hold(false)}
    >
      <View style={{ height: (top + MARGIN) * ROW_HEIGHT }} />
      {Array.from({ length: bottom - top + 1 }, (_, index) => top + index).map((row) => (
        <Row
          key={row}
          text={getRowText(row)}
          distance={Math.min(Math.abs(row - value), MARGIN + 1)}
        />
      ))}
      <View style={{ height: (last + MARGIN - bottom) * ROW_HEIGHT }} />
    </ScrollView>
  );
};

/** Of many rows only a few change as the wheel turns. */
const Row = memo(({ text, distance }: { text: string | number; distance: number }) => (
  <View style={styles.row}>
    <CText textMessage={text} style={STYLES[distance]} />
  </View>
));

const style = (size: number, color: string) => ({
  color,
  fontSize: fontScaling(size),
  fontFamily: fonts.families2.medium,
});

/** By the distance from the middle. */
const STYLES = [
  style(25, colors.black),
  style(21, `${colors.vampireGrey}90`),
  style(17, `${colors.vampireGrey}70`),
  style(17, `${colors.vampireGrey}40`),
];

const styles = StyleSheet.create({
  wheel: { flexGrow: 0, width: 64, height: WHEEL_HEIGHT },
  row: { height: ROW_HEIGHT, alignItems: 'center', justifyContent: 'center' },
});
