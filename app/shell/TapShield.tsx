import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { provideTapShield } from '@/core/doubleTaps';
import { navigationRef } from '@/core/navigation';
import { whenLetGo } from '@/platform/touch';

const DOUBLE_TAP_MS = 300;

/**
 * Ignores taps shortly after a screen has opened: the second tap of a double tap was meant for the
 * screen before.
 */
export const TapShield = () => {
  const [isUp, setUp] = useState(false);
  useEffect(() => {
    let timer: ReturnType<typeof setTimeout>;
    const raise = () =>
      whenLetGo(() => {
        setUp(true);
        clearTimeout(timer);
        timer = setTimeout(() => setUp(false), DOUBLE_TAP_MS);
      });
    provideTapShield(raise);
    // The action comes first, so that the shield is there together with the next screen.
    const stops = [
      navigationRef.addListener('__unsafe_action__', raise),
      navigationRef.addListener('state', raise),
    ];
    return () => {
      for (const stop of stops) stop();
      clearTimeout(timer);
    };
  }, []);
  return isUp ? (
    <View
      testID="tapShield"
      style={StyleSheet.absoluteFill}
      onStartShouldSetResponder={() => true}
    />
  ) : null;
};
