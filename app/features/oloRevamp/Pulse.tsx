import { useFocusEffect } from '@react-navigation/native';
import { Animated, Easing, Platform, StyleSheet, View, type ViewStyle } from 'react-native';
import { getText } from '@/core/texts';

const COLORS = { green: '#7EBF51', red: '#D35C5C', grey: '#BDBDBD' };
const LABELS = { green: getText('online'), red: getText('offline'), grey: 'N/A' };
const BEAT = 1600;

interface Props {
  color: keyof typeof COLORS;
  size: number;
  testID?: string;
}

// All pulses beat by one clock, which stands while none is on the screen in front.
const clock = new Animated.Value(0);
const beat = Animated.loop(
  Animated.timing(clock, {
    toValue: 1,
    duration: BEAT,
    easing: Easing.out(Easing.quad),
    useNativeDriver: Platform.OS !== 'web',
    isInteraction: false,
  }),
);
let beating = 0;
const keepBeating = () => {
  beating += 1;
  if (beating === 1) {
    // A loop repeats from where it starts.
    clock.setValue(0);
    beat.start();
  }
  return () => {
    beating -= 1;
    if (beating === 0) beat.stop();
  };
};

const spread = {
  opacity: clock.interpolate({ inputRange: [0, 1], outputRange: [0.6, 0] }),
  transform: [{ scale: clock.interpolate({ inputRange: [0, 1], outputRange: [0.4, 1] }) }],
};

const PhoneHalo = ({ style }: { style: ViewStyle[] }) => {
  useFocusEffect(keepBeating);
  return <Animated.View style={[style, spread]} />;
};

/** Browsers draw this by themselves; the clock would make them lay out each pulse at each frame. */
const BrowserHalo = ({ style }: { style: ViewStyle[] }) => (
  <View style={[style, styles.browserSpread]} />
);

const Halo = Platform.OS === 'web' ? BrowserHalo : PhoneHalo;

/** A beating dot: green for a channel or store that takes orders, red for one that doesn't. */
export const Pulse = ({ color, size, testID = `${color}Pulse` }: Props) => {
  const fill = { backgroundColor: COLORS[color] };
  return (
    <View
      testID={testID}
      role="img"
      aria-label={LABELS[color]}
      style={[styles.frame, { width: size, height: size }]}
    >
      <Halo style={[styles.halo, fill]} />
      <View style={[styles.dot, fill]} />
    </View>
  );
};

const styles = StyleSheet.create({
  frame: { alignItems: 'center', justifyContent: 'center' },
  halo: { position: 'absolute', width: '100%', height: '100%', borderRadius: 999 },
  dot: { width: '44%', height: '44%', borderRadius: 999 },
  browserSpread: {
    animationKeyframes: {
      from: { opacity: 0.6, transform: 'scale(0.4)' },
      to: { opacity: 0, transform: 'scale(1)' },
    },
    animationDuration: `${BEAT}ms`,
    animationTimingFunction: 'ease-out',
    animationIterationCount: 'infinite',
  } as ViewStyle,
});
