import { useIsFocused, useNavigation } from '@react-navigation/native';
import type { ReactNode } from 'react';
import { StatusBar, StyleSheet } from 'react-native';
import { AboveBar } from '@/components/AboveBar';
import { FormFrame } from '@/components/FormFrame';
import { Guard } from '@/components/Guard';
import { navigateBack } from '@/core/navigation';
import { colors } from '@/core/theme';
import { Coverable } from '@/platform/Coverable';

interface Props {
  isSheet: boolean;
  children: ReactNode;
}

/** Wraps every screen: contains its errors and keeps the keyboard focus inside. */
export const ScreenFrame = ({ isSheet, children }: Props) => {
  const isOnTop = useIsFocused();
  const canGoBack = useNavigation().canGoBack();
  return (
    // Only the sheet on top dims the rest: three would turn it black.
    <AboveBar style={isSheet && isOnTop && styles.dimming}>
      {/* Screens may replace it. Without it, the one of the sheet below would stay: white on white. */}
      <StatusBar animated barStyle="dark-content" />
      <Coverable isCovered={!isOnTop} takesFocus={isSheet}>
        <Guard
          of={isSheet ? 'sheet' : 'page'}
          onLeave={canGoBack ? () => navigateBack() : undefined}
        >
          <FormFrame>{children}</FormFrame>
        </Guard>
      </Coverable>
    </AboveBar>
  );
};

const styles = StyleSheet.create({
  dimming: { backgroundColor: colors.containerGrey },
});
