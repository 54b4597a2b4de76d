import { memo, useEffect, useLayoutEffect, useRef, useState } from 'react';
import { type NativeScrollEvent, ScrollView, StyleSheet, View } from 'react-native';
import { CText } from '@/components/CText';
import { isIOS } from '@/core/constants/shared';
import { colors, fonts } from '@/core/theme';
import { fontScaling } from '@/core/utils';
import { turnInBrowser } from './turnInBrowser';

export const ROW_HEIGHT = 40;
/** Visible rows above and below the selected one. */
const MARGIN = 2;
export const WHEEL_HEIGHT = ROW_HEIGHT * (2 * MARGIN + 1);

const REST_MS = 150;

/** Rendered rows above and below the selected one. */
const DRAWN = 80;

interface Props {
  /** The wheel shows the numbers from 0 to this one. */
  last: number;
  /** The text of a number. */
  getText?: (row: number) => string | number;
  value: number;
  /** Called for each number that passes the centre. */
  onChange: (value: number) => void;
  /** Called when the wheel has stopped. */
  onRest?: () => void;
  label: string;
}

/** A wheel of numbers for touch, mouse and mouse wheel. */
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

  // The value was changed from outside. Not in `useEffect`, which phones run after the next scroll
  // event: the wheel would turn back to a number that it has already passed.
  useLayoutEffect(() => {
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
      // Browsers ignore `snapToInterval`, but snap to each child with this.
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
      // Android cancels the touch once the wheel turns, although the finger still holds it.
      onScrollBeginDrag={hold(true)}
      onScrollEndDrag={hold(false)}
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

/** Memoised: only a few of many rows change while the wheel turns. */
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

/** Styles by the distance from the centre. */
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
