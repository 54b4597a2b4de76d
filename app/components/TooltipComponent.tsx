import { useRef, useState } from 'react';
import { Image, Pressable, StyleSheet, View } from 'react-native';
import { colors, Images } from '@/core/theme';
import { CText } from './CText';
import { ScreenModal } from './sheets/ScreenModal';
import { shadows } from './styles';
import { Touchable } from './Touchable';

interface Place {
  /** The centre of the icon and the size of the screen. */
  x: number;
  width: number;
  /** The distance between the bubble's edge at the icon and the top or bottom of the screen. */
  edge: { top: number } | { bottom: number };
}

const BUBBLE = 260;
const MARGIN = 12;
const GAP = 8;
/** Fits four lines of text. */
const ROOM_ABOVE = 120;

/** An icon that explains something in a bubble over it. */
export const TooltipComponent = ({ description }: { description: string }) => {
  const [isVisible, setVisible] = useState(false);
  const [place, setPlace] = useState<Place>();
  const icon = useRef<Image>(null);
  const screen = useRef<View>(null);

  const close = () => {
    setVisible(false);
    setPlace(undefined);
  };

  // Measured on each press: a modal may start lower than the screen behind it.
  const findPlace = () =>
    screen.current?.measureInWindow((left, top, width, height) =>
      icon.current?.measureInWindow((x, y, iconWidth, iconHeight) =>
        setPlace({
          x: x - left + iconWidth / 2,
          width,
          edge:
            y - top > ROOM_ABOVE
              ? { bottom: height - (y - top) + GAP }
              : { top: y - top + iconHeight + GAP },
        }),
      ),
    );

  return (
    <>
      <Touchable
        testID="tooltipButton"
        aria-label={description}
        hitSlop={14}
        onPress={() => setVisible(true)}
      >
        <Image ref={icon} testID="info" source={Images.olo_revamp.infoIcon} style={styles.icon} />
      </Touchable>
      <ScreenModal transparent visible={isVisible} onClose={close}>
        <Pressable ref={screen} style={styles.screen} onPress={close} onLayout={findPlace}>
          {place ? <Bubble {...place} description={description} /> : null}
        </Pressable>
      </ScreenModal>
    </>
  );
};

const Bubble = ({ x, width, edge, description }: Place & { description: string }) => {
  const wanted = x - BUBBLE / 2;
  const left = Math.max(MARGIN, Math.min(wanted, width - BUBBLE - MARGIN));
  // Keeps a short text next to its icon, even at the edge of the screen.
  const side = left > wanted ? 'flex-start' : left < wanted ? 'flex-end' : 'center';
  const arrowEdge = 'top' in edge ? { top: edge.top - 5 } : { bottom: edge.bottom - 5 };
  return (
    <>
      <View style={[styles.place, { left, alignItems: side }, edge]}>
        <View style={styles.bubble}>
          <CText look="body" textMessage={description} />
        </View>
      </View>
      <View style={[styles.arrow, { left: x - 5 }, arrowEdge]} />
    </>
  );
};

const styles = StyleSheet.create({
  icon: { width: 16, height: 16, tintColor: colors.lightBlack },
  screen: { flex: 1 },
  place: { position: 'absolute', width: BUBBLE },
  bubble: {
    paddingVertical: 10,
    paddingHorizontal: 14,
    borderRadius: 8,
    backgroundColor: colors.whiteColor,
    ...shadows.regular,
  },
  arrow: {
    position: 'absolute',
    width: 10,
    height: 10,
    backgroundColor: colors.whiteColor,
    transform: [{ rotate: '45deg' }],
  },
});
