/*
 * Draws a header icon whose corner shows either a spinner or the unread number, never both. The
 * number and the loading state are read through selectors that the inbox brings along, so this
 * component knows nothing about what it counts.
 */
import { ActivityIndicator, Image, StyleSheet, View } from 'react-native';
import { CText } from '@/components/CText';
import { Touchable } from '@/components/Touchable';
import type { HomeInbox } from '@/core/homeParts';
import { colors } from '@/core/theme';
import { useAppState } from '@/state/hooks';

/** An icon in the header with the number of unread items. */
export const Inbox = ({ label, icon, count, isLoading, open }: HomeInbox) => {
  // A count that isn't there yet is treated as 0, which hides the badge and leaves the number out
  // of the spoken label.
  const unread = useAppState(count) ?? 0;
  const isBusy = useAppState(isLoading);
  return (
    <Touchable
      aria-label={unread > 0 ? `${label}, ${unread}` : label}
      aria-busy={isBusy}
      hitSlop={6}
      onPress={open}
    >
      <Image source={icon} resizeMode="contain" style={styles.icon} />
      {isBusy ? (
        <ActivityIndicator size={12} color={colors.themeColor} style={styles.corner} />
      ) : null}
      {unread > 0 && !isBusy ? (
        <View style={[styles.corner, styles.badge]}>
          <CText
            look="caption"
            color={colors.whiteColor}
            textMessage={unread}
            style={styles.count}
          />
        </View>
      ) : null}
    </Touchable>
  );
};

/**
 * Height, least width and line height are equal, so "5" sits in a circle, while "125" widens it to
 * a pill.
 */
const SIZE = 16;

const styles = StyleSheet.create({
  icon: { width: 32, height: 32 },
  corner: { position: 'absolute', top: 0, left: 18 },
  // Wide enough for any number.
  badge: {
    alignItems: 'center',
    minWidth: SIZE,
    height: SIZE,
    paddingHorizontal: 3,
    borderRadius: SIZE / 2,
    backgroundColor: colors.redColor,
  },
  count: {
    lineHeight: SIZE,
  },
});
