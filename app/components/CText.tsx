import type { Ref } from 'react';
import { StyleSheet, Text, type TextProps } from 'react-native';
import { type Look, looks } from '@/core/theme';
import { SMALLEST_TEXT } from '@/core/theme/looks';

interface Props extends TextProps {
  ref?: Ref<Text>;
  textMessage?: string | number | null;
  /** What kind of text it is. Decides its size, font and colour. */
  look?: Look;
  /** Replaces the colour of the look. */
  color?: string;
}

/**
 * A text of the app. Layouts are made for the designed sizes, so it doesn't follow the phone's font
 * size. Texts of several styles are put inside, in place of `textMessage`.
 */
export const CText = ({
  textMessage = '',
  // Some servers send a record where a text belongs.
  children = typeof textMessage === 'object' ? '' : textMessage,
  look,
  color,
  testID = 'textMessageID',
  style,
  ...rest
}: Props) => {
  const { fontSize = SMALLEST_TEXT } = StyleSheet.flatten(style) ?? {};
  return (
    <Text
      testID={testID}
      numberOfLines={100}
      {...rest}
      allowFontScaling={false}
      style={[
        look && looks[look],
        color ? { color } : null,
        style,
        fontSize < SMALLEST_TEXT && styles.smallest,
      ]}
    >
      {children}
    </Text>
  );
};

const styles = StyleSheet.create({ smallest: { fontSize: SMALLEST_TEXT } });
