import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { recordClick } from '@/core/analytics';
import { tellFeatures } from '@/core/feature';
import { isSignedIn } from '@/core/session';
import { getText } from '@/core/texts';
import { colors, metrics } from '@/core/theme';
import { goHome } from './goHome';
import { SheetFrame } from './SheetFrame';

interface Props {
  /** Test identifier of the content. */
  testID?: string;
  /** Test identifier of the Close button. */
  closeID?: string;
  children?: ReactNode;
  /**
   * The free space above the sheet, relative to the sheet: 0.15 gives a high sheet, 2.5 a low one. The
   * sheet grows with its content, except for parts with `flex: 1`, whose content has no height on
   * phones: use `flexGrow` and `flexShrink` there.
   */
  flexValue?: number;
  /**
   * The action of Close if `isControlledNavigation` is set, and for people who aren't signed in.
   */
  onClosePress?: () => void;
  /** Makes Close call `onClosePress` instead of going home. */
  isControlledNavigation?: boolean;
}

/** The sheet that most screens use, with a minimum height and a Close button above it. */
export const ScreenContainerHOC = ({
  testID,
  closeID,
  children,
  flexValue = 1,
  onClosePress,
  isControlledNavigation = false,
}: Props) => {
  const close = () => {
    recordClick(getText('Close'));
    tellFeatures('whenSheetCloses', isSignedIn());
    const isOwnWay = isControlledNavigation || !isSignedIn();
    (isOwnWay && onClosePress ? onClosePress : goHome)();
  };

  const height = metrics.window.height / (1 + flexValue);
  return (
    <SheetFrame onClose={close} closeID={closeID}>
      <View style={styles.sheet}>
        {/* A minimum height that still shrinks when the keyboard opens, unlike `minHeight`. */}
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
