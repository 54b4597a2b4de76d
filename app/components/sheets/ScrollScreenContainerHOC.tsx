import type { ReactNode } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { recordClick, recordPageErrors } from '@/core/analytics';
import { tellFeatures } from '@/core/feature';
import { navigateBack } from '@/core/navigation';
import { isSignedIn } from '@/core/session';
import { getText } from '@/core/texts';
import { colors } from '@/core/theme';
import { fontScaling } from '@/core/utils';
import { goHome } from './goHome';
import { SheetFrame } from './SheetFrame';

interface Props {
  children?: ReactNode;
  /** Makes Close call `onClosePress` and go back instead of home. */
  isBackHandled?: boolean;
  onClosePress?: () => void;
  stopBounceOnScrollEnd?: boolean;
  hideVerticalScrollBar?: boolean;
}

/** If closing fails, go home, so that nobody is stuck. */
const orElseHome = (step: () => void) => {
  try {
    step();
  } catch (error) {
    recordPageErrors(error);
    goHome();
  }
};

/** A sheet that is as high as its content and scrolls if there is no room for it. */
export const ScrollScreenContainerHOC = ({
  children,
  isBackHandled = false,
  onClosePress,
  stopBounceOnScrollEnd = false,
  hideVerticalScrollBar = false,
}: Props) => {
  const close = () => {
    orElseHome(() => (isBackHandled ? onClosePress?.() : goHome()));
    orElseHome(() => {
      recordClick(getText('Close'));
      tellFeatures('whenSheetCloses', isSignedIn());
      tellFeatures('whenScrollSheetCloses', isSignedIn());
      if (!isSignedIn()) goHome();
      else if (isBackHandled) navigateBack();
    });
  };

  return (
    <SheetFrame onClose={close}>
      <ScrollView
        style={styles.sheet}
        contentContainerStyle={styles.content}
        bounces={!stopBounceOnScrollEnd}
        overScrollMode={stopBounceOnScrollEnd ? 'never' : 'auto'}
        showsVerticalScrollIndicator={!hideVerticalScrollBar}
        keyboardShouldPersistTaps="handled"
      >
        {children}
      </ScrollView>
    </SheetFrame>
  );
};

const styles = StyleSheet.create({
  sheet: {
    flexGrow: 0,
    flexShrink: 1,
    borderTopLeftRadius: fontScaling(10),
    borderTopRightRadius: fontScaling(10),
    backgroundColor: colors.lightWhite,
  },
  content: { paddingBottom: 10 },
});
