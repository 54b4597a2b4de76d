import { type ReactNode, useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { useTapCover } from '@/components/useTapCover';
import { provideTapShield } from '@/core/doubleTaps';
import { navigationRef } from '@/core/navigation';
import { getLastTouch, touchNotes } from '@/platform/touch';

/** The second tap of a double tap is this close to the first one. */
const NEAR = 30;
/** A screen that opens this long after the last touch opens by itself, such as after a late answer. */
const LATE_MS = 1000;

/**
 * Ignores the second tap of a double tap that opens or closes a screen: it was meant for the screen
 * before. All other taps reach the new screen at once, unless it opens by itself while people may be
 * about to tap anywhere.
 */
export const TapShield = ({ children }: { children: ReactNode }) => {
  const [whole, coverAll] = useTapCover();
  const [spot, coverSpot] = useTapCover();

  useEffect(() => {
    const ignoreSecondTap = () => {
      const { x, y } = getLastTouch();
      coverSpot({ left: x - NEAR, top: y - NEAR, width: 2 * NEAR, height: 2 * NEAR });
    };
    const ignoreTaps = () => coverAll({});
    provideTapShield({ ignoreTaps, ignoreSecondTap });
    let ignore = ignoreTaps;
    // The action comes first, so that the cover is there together with the next screen.
    const stops = [
      navigationRef.addListener('__unsafe_action__', () => {
        const isLate = Date.now() - getLastTouch().at > LATE_MS;
        ignore = isLate ? ignoreTaps : ignoreSecondTap;
        ignore();
      }),
      navigationRef.addListener('state', () => ignore()),
    ];
    return () => {
      for (const stop of stops) stop();
    };
  }, [coverAll, coverSpot]);

  return (
    <View style={styles.frame} {...touchNotes}>
      {children}
      {whole}
      {spot}
    </View>
  );
};

const styles = StyleSheet.create({ frame: { flex: 1 } });
