import { useEffect, useRef } from 'react';
import { Animated, Easing } from 'react-native';

/** A figure that glides from 0 to the value, and on from there when the value changes. */
export const useGlide = (value: number, easing = Easing.out(Easing.ease)) => {
  const figure = useRef(new Animated.Value(0)).current;
  const curve = useRef(easing).current;
  useEffect(() => {
    Animated.timing(figure, {
      toValue: value,
      duration: 500,
      easing: curve,
      useNativeDriver: false,
    }).start();
  }, [figure, value, curve]);
  return figure;
};
