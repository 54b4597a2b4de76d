import { useEffect, useRef } from 'react';
import { Animated, Easing } from 'react-native';

/** Animates a number from 0 to the value, and from there to the next value. */
export const useGlide = (value: number, easing = Easing.out(Easing.ease), duration = 500) => {
  const figure = useRef(new Animated.Value(0)).current;
  const curve = useRef(easing).current;
  useEffect(() => {
    Animated.timing(figure, {
      toValue: value,
      duration,
      easing: curve,
      useNativeDriver: false,
    }).start();
  }, [figure, value, curve, duration]);
  return figure;
};
