import { useFocusEffect } from '@react-navigation/native';
import { Animated, Easing, type ViewStyle } from 'react-native';

const BEAT = 1600;

// All pulses share one clock, which stops while none is visible.
const clock = new Animated.Value(0);
const beat = Animated.loop(
  Animated.timing(clock, {
    toValue: 1,
    duration: BEAT,
    easing: Easing.out(Easing.quad),
    useNativeDriver: true,
    isInteraction: false,
  }),
);
let beating = 0;
const keepBeating = () => {
  beating += 1;
  if (beating === 1) {
    // Loops restart from the current value.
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

/** The animated part of a pulse. */
export const PulseHalo = ({ style }: { style: ViewStyle[] }) => {
  useFocusEffect(keepBeating);
  return <Animated.View style={[style, spread]} />;
};
