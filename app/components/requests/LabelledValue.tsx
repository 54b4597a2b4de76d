import type { ReactNode } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { CText } from '@/components/CText';

interface Props {
  label: string;
  value?: string | null;
  /** In place of the value's text. */
  children?: ReactNode;
  /** Within a card of a list. */
  small?: boolean;
  style?: StyleProp<ViewStyle>;
}

export const LabelledValue = ({ label, value, children, small = false, style }: Props) => (
  <View style={[{ gap: small ? 2 : 4 }, style]}>
    <CText look={small ? 'caption' : 'label'} textMessage={label} />
    {children ?? <CText look={small ? 'body' : 'value'} textMessage={value} numberOfLines={2} />}
  </View>
);
