import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { colors, readable } from '@/core/theme';
import { CText } from './CText';

interface Props {
  text: string;
  /** The colour of the text, and of the border if there is no background. */
  color?: string;
  background?: string;
  style?: StyleProp<ViewStyle>;
  testID?: string;
}

/** A short status text. For something to tap, use a filter or a tab. */
export const Pill = ({ text, color = colors.charcoal, background, style, testID }: Props) => (
  <View
    testID={testID}
    style={[
      styles.pill,
      { borderColor: background ?? color, backgroundColor: background ?? colors.white },
      style,
    ]}
  >
    <CText look="strong" color={readable(color, background)} textMessage={text} numberOfLines={1} />
  </View>
);

const styles = StyleSheet.create({
  pill: {
    alignItems: 'center',
    alignSelf: 'center',
    justifyContent: 'center',
    minHeight: 28,
    paddingVertical: 4,
    paddingHorizontal: 14,
    borderWidth: 1,
    borderRadius: 999,
  },
});
