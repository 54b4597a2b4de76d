import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { navigationRef } from '@/core/navigation';

const DOUBLE_TAP_MS = 300;

/**
 * Ignores taps shortly after a screen has opened: the second tap of a double tap was meant for the
 * screen before.
 */
export const TapShield = () => {
  const [isUp, setUp] = useState(false);
  useEffect(() => {
    let timer: ReturnType<typeof setTimeout>;
    const stop = navigationRef.addListener('state', () => {
      setUp(true);
      clearTimeout(timer);
      timer = setTimeout(() => setUp(false), DOUBLE_TAP_MS);
    });
    return () => {
      stop();
      clearTimeout(timer);
    };
  }, []);
  return isUp ? (
    <View style={StyleSheet.absoluteFill} onStartShouldSetResponder={() => true} />
  ) : null;
};
