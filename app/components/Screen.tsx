import type { ReactNode } from 'react';
import { View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { colors } from '@/core/theme';

interface Props {
  testID?: string;
  color?: string;
  /** Also stays clear of the bar below, which lists otherwise scroll under. */
  endsAboveBar?: boolean;
  children: ReactNode;
}

/** A whole screen, as opposed to a sheet. It starts below the phone's status bar. */
export const Screen = ({
  testID,
  color = colors.lightWhite,
  endsAboveBar = false,
  children,
}: Props) => {
  const { top, bottom } = useSafeAreaInsets();
  const style = {
    flex: 1,
    paddingTop: top,
    paddingBottom: endsAboveBar ? bottom : 0,
    backgroundColor: color,
  };
  return (
    <View testID={testID} style={style}>
      {children}
    </View>
  );
};
