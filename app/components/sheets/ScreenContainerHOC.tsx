import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { recordClick } from '@/core/analytics';
import { tellFeatures } from '@/core/feature';
import { getText } from '@/core/texts';
import { colors, metrics } from '@/core/theme';
import { goHome, isSignedIn, SheetFrame } from './SheetFrame';

interface Props {
  /** Of what the sheet holds. */
  testID?: string;
  children?: ReactNode;
  /**
   * The height left above the sheet, in sheets: 0.15 gives a high sheet, 2.5 a low one. Content that
   * needs more gets it, but for parts with `flex: 1`, whose own height phones don't count: use
   * `flexGrow` and `flexShrink`. A list that changes while people look should not count.
   */
  flexValue?: number;
  /** What Close does if the screen controls it, and for somebody who is not signed in. */
  onClosePress?: () => void;
  /** Close runs `onClosePress`; it leads home otherwise. */
  isControlledNavigation?: boolean;
}

/** The sheet that most screens stand in: at least a share of the screen, with Close above it. */
export const ScreenContainerHOC = ({
  testID,
  children,
  flexValue = 1,
  onClosePress,
  isControlledNavigation = false,
}: Props) => {
  const { bottom } = useSafeAreaInsets();

  const close = () => {
    recordClick(getText('Close'));
    tellFeatures('whenSheetCloses', isSignedIn());
    const isOwnWay = isControlledNavigation || !isSignedIn();
    (isOwnWay && onClosePress ? onClosePress : goHome)();
  };

  const height = metrics.window.height / (1 + flexValue);
  return (
    <SheetFrame onClose={close}>
      <View style={[styles.sheet, { paddingBottom: bottom }]}>
        {/* Holds the share, yet gives way to a keyboard, which a least height would not. */}
        <View style={{ height }} />
        <View testID={testID} style={styles.content}>
          {children}
        </View>
      </View>
    </SheetFrame>
  );
};

const styles = StyleSheet.create({
  sheet: {
    flexDirection: 'row',
    flexShrink: 1,
    overflow: 'hidden',
    borderTopLeftRadius: 10,
    borderTopRightRadius: 10,
    backgroundColor: colors.whiteColor,
  },
  content: { flex: 1 },
});
