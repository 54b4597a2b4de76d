import type { ReactNode } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { CText } from '@/components/CText';

interface Props {
  label: string;
  value?: string | null;
  /** Replaces the text of the value. */
  children?: ReactNode;
  /** The size in cards of a list. */
  small?: boolean;
  /** How many lines of the value are shown; 0 for all. */
  numberOfLines?: number;
  style?: StyleProp<ViewStyle>;
  testID?: string;
  labelID?: string;
  valueID?: string;
}

export const LabelledValue = ({
  label,
  value,
  children,
  small = false,
  numberOfLines = 2,
  style,
  testID,
  labelID,
  valueID,
}: Props) => (
  <View testID={testID} style={[{ gap: small ? 2 : 4 }, style]}>
    <CText look={small ? 'caption' : 'label'} testID={labelID} textMessage={label} />
    {children ?? (
      <CText
        look={small ? 'body' : 'value'}
        testID={valueID}
        textMessage={value}
        numberOfLines={numberOfLines}
      />
    )}
  </View>
);
