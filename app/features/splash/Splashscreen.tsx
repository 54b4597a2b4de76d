/*
 * Lays a picture, a turning loader and the app's version over the app, then removes itself after a
 * fixed time. A single timer, started when the component mounts, controls this; the component
 * isn't told how far the app's start has got.
 */
import { useEffect, useState } from 'react';
import { Image, StatusBar, StyleSheet, View } from 'react-native';
import { Afterwards } from '@/components/Afterwards';
import { CText } from '@/components/CText';
import { isAndroid } from '@/core/constants/shared';
import { getText } from '@/core/texts';
import { colors, Images } from '@/core/theme';
import { hp, wp } from '@/core/utils';
import { appVersion } from '@/platform/device';
import { Turning } from './Turning';

/**
 * In milliseconds, counted from mounting.
 */
const SHOWN_FOR = 3000;

/** Covers the app until it has started. */
export const Splashscreen = () => {
  // Goes from true to false once; showing the splash again takes a new mount.
  const [isShown, setShown] = useState(true);

  useEffect(() => {
    const timer = setTimeout(() => setShown(false), SHOWN_FOR);
    // Stops the timer if the component is unmounted early.
    return () => clearTimeout(timer);
  }, []);

  // Has to stay below the hooks, which must run in the same order on every render.
  if (!isShown) return null;
  return (
    <View style={styles.screen} testID="splashID">
      <Afterwards>
        {() => (
          <>
            <StatusBar
              animated
              barStyle="light-content"
              backgroundColor={isAndroid ? colors.blackColor : undefined}
            />
            <Image source={Images.images.splashImage} style={styles.picture} resizeMode="cover" />
            <Turning style={styles.loader}>
              <Image
                source={Images.images.splashNewLoader}
                style={styles.loaderPicture}
                resizeMode="contain"
              />
            </Turning>
            <CText
              look="caption"
              textMessage={getText('version') + appVersion}
              style={styles.version}
            />
          </>
        )}
      </Afterwards>
    </View>
  );
};

/**
 * The loader spans 83 to 88 in `hp` units (83 + 5), which leaves 2 before the version at 90.
 */
const styles = StyleSheet.create({
  // The background until the picture is loaded.
  screen: { ...StyleSheet.absoluteFill, backgroundColor: colors.themeColor },
  picture: { position: 'absolute', width: '100%', height: '100%' },
  loader: {
    position: 'absolute',
    top: hp(83),
    alignSelf: 'center',
    width: wp(15),
    height: hp(5),
  },
  loaderPicture: { width: '100%', height: '100%' },
  version: {
    position: 'absolute',
    top: hp(90),
    alignSelf: 'center',
  },
});
