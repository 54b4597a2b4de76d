import { useIsFocused, useNavigation } from '@react-navigation/native';
import type { ReactNode } from 'react';
import { FormFrame } from '@/components/FormFrame';
import { Guard } from '@/components/Guard';
import { navigateBack } from '@/core/navigation';
import { Coverable } from '@/platform/Coverable';

interface Props {
  isSheet: boolean;
  children: ReactNode;
}

/** Wraps every screen: contains its errors and keeps the keyboard focus inside. */
export const ScreenFrame = ({ isSheet, children }: Props) => (
  <Coverable isCovered={!useIsFocused()} takesFocus={isSheet}>
    <Guard
      of={isSheet ? 'sheet' : 'page'}
      onLeave={useNavigation().canGoBack() ? () => navigateBack() : undefined}
    >
      <FormFrame>{children}</FormFrame>
    </Guard>
  </Coverable>
);
