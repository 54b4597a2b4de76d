import type { ReactNode } from 'react';
import { View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { colors } from '@/core/theme';

interface Props {
  testID?: string;
  color?: string;
  children: ReactNode;
}

/** A whole screen, as opposed to a sheet. It starts below the phone's status bar. */
export const Screen = ({ testID, color = colors.lightWhite, children }: Props) => {
  const { top } = useSafeAreaInsets();
  const style = {
    flex: 1,
    paddingTop: top,
    backgroundColor: color,
  };
  return (
    <View testID={testID} style={style}>
      {children}
    </View>
  );
};
