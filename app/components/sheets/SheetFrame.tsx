import { useIsFocused } from '@react-navigation/native';
import { createContext, type ReactNode, use, useEffect, useLayoutEffect, useState } from 'react';
import { Animated, Image, KeyboardAvoidingView, StatusBar, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { CText } from '@/components/CText';
import { Touchable } from '@/components/Touchable';
import { isAndroid, isIOS } from '@/core/constants/shared';
import { ignoreSecondTap } from '@/core/doubleTaps';
import type { AppAction } from '@/core/store';
import { getText } from '@/core/texts';
import { colors, Images } from '@/core/theme';
import { fontScaling } from '@/core/utils';
import { keepFocusInSight } from '@/platform/keyboard';

type Then = (isSignedIn: boolean) => AppAction[];

declare module '@/core/feature' {
  interface Feature {
    /** Called when a sheet is closed, such as to reset the filters of a report. */
    whenSheetCloses?: Then;
    /** Called when people leave a report in any way. */
    whenReportCloses?: Then;
    /** Called in addition when a `ScrollScreenContainerHOC` is closed. */
    whenScrollSheetCloses?: Then;
  }
}

/** Slides a sheet in when it opens. */
const useSlideIn = () => {
  const [offset] = useState(() => new Animated.Value(300));
  useEffect(() => {
    Animated.spring(offset, {
      toValue: 0,
      velocity: 500,
      tension: 500,
      friction: 500,
      useNativeDriver: isAndroid || isIOS,
    }).start();
  }, [offset]);
  return { transform: [{ translateY: offset }] };
};

interface CloseProps {
  onPress: () => void;
  /** Test identifier of the Close button. */
  closeID?: string;
}

/** The dimmed area above a sheet. A tap on its centre closes the sheet. */
export const CloseArea = ({ onPress, closeID = 'hocCloseButtonTestId' }: CloseProps) => (
  <Touchable role="presentation" tabIndex={-1} style={styles.closeArea} onPress={onPress}>
    <View style={styles.ground}>
      <Touchable
        testID={closeID}
        aria-label={getText('Close')}
        style={styles.pill}
        onPress={onPress}
      >
        <Image source={Images.images.hoc.close} style={styles.icon} />
        <CText look="value" color={colors.whiteColor} textMessage={getText('Close')} />
      </Touchable>
    </View>
  </Touchable>
);

interface Props {
  children: ReactNode;
  onClose: () => void;
  closeID?: string;
}

const CoverContext = createContext((_: boolean) => {});

/** Tells the surrounding sheet that something covers it. */
export const useCover = (isCovering: boolean) => {
  const cover = use(CoverContext);
  useLayoutEffect(() => {
    if (!isCovering) return;
    cover(true);
    return () => {
      cover(false);
      ignoreSecondTap();
    };
  }, [cover, isCovering]);
};

/** Animates a sheet, adds the Close button and avoids the keyboard. */
export const SheetFrame = ({ children, onClose, closeID }: Props) => {
  const [isCovered, setCovered] = useState(false);
  const isOnTop = useIsFocused() && !isCovered;
  const slideIn = useSlideIn();
  const { top } = useSafeAreaInsets();
  useEffect(keepFocusInSight, []);
  return (
    <KeyboardAvoidingView behavior="padding" style={styles.frame}>
      <StatusBar animated barStyle="light-content" backgroundColor={colors.containerGrey} />
      <Animated.View style={[styles.frame, { paddingTop: top }, slideIn]}>
        {/* Hidden under another sheet: half of it would show above a lower one. */}
        <View style={[styles.closing, !isOnTop && styles.hidden]}>
          <CloseArea onPress={onClose} closeID={closeID} />
        </View>
        <CoverContext value={setCovered}>{children}</CoverContext>
      </Animated.View>
    </KeyboardAvoidingView>
  );
};

const styles = StyleSheet.create({
  frame: { flex: 1 },
  closing: { flexGrow: 1 },
  hidden: { opacity: 0 },
  closeArea: {
    flexGrow: 1,
    justifyContent: 'flex-end',
    alignItems: 'center',
    alignSelf: 'center',
    width: '50%',
    paddingVertical: 10,
  },
  // Hides the texts beneath, which would show through the pill.
  ground: { borderRadius: 30, backgroundColor: colors.mattBlack },
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    paddingVertical: 8,
    paddingHorizontal: 16,
    borderWidth: 1,
    borderRadius: 30,
    borderColor: colors.clsBtnBorder,
    backgroundColor: colors.clsBtnBg,
  },
  icon: { width: fontScaling(16), height: fontScaling(16) },
});
