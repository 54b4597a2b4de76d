import { useEffect, useRef, useState } from 'react';
import { Animated, Easing, Image, StatusBar, StyleSheet, View } from 'react-native';
import { CText } from '@/components/CText';
import { isAndroid } from '@/core/constants/shared';
import { getText } from '@/core/texts';
import { colors, Images } from '@/core/theme';
import { hp, wp } from '@/core/utils';
import { appVersion } from '@/platform/device';

const SHOWN_FOR = 3000;

/** Covers the app while it starts. */
export const Splashscreen = () => {
  const [isShown, setShown] = useState(true);
  const turn = useRef(new Animated.Value(0)).current;

  useEffect(() => {
    const timer = setTimeout(() => setShown(false), SHOWN_FOR);
    const turning = Animated.loop(
      Animated.timing(turn, {
        toValue: 1,
        duration: 5500,
        easing: Easing.linear,
        useNativeDriver: true,
      }),
    );
    turning.start();
    return () => {
      clearTimeout(timer);
      turning.stop();
    };
  }, [turn]);

  if (!isShown) return null;
  const rotate = turn.interpolate({ inputRange: [0, 1], outputRange: ['0deg', '3600deg'] });
  return (
    <View style={styles.screen} testID="splashID">
      <StatusBar
        animated
        barStyle="light-content"
        backgroundColor={isAndroid ? colors.blackColor : undefined}
      />
      <Image source={Images.images.splashImage} style={styles.picture} resizeMode="cover" />
      <Animated.Image
        source={Images.images.splashNewLoader}
        style={[styles.loader, { transform: [{ rotate }] }]}
        resizeMode="contain"
      />
      <CText look="caption" textMessage={getText('version') + appVersion} style={styles.version} />
    </View>
  );
};

const styles = StyleSheet.create({
  // Until the picture is there.
  screen: { ...StyleSheet.absoluteFill, backgroundColor: colors.themeColor },
  picture: { position: 'absolute', width: '100%', height: '100%' },
  loader: {
    position: 'absolute',
    top: hp(83),
    alignSelf: 'center',
    width: wp(15),
    height: hp(5),
  },
  version: {
    position: 'absolute',
    top: hp(90),
    alignSelf: 'center',
  },
});
