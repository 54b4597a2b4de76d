import { Text, type TextProps } from 'react-native';

interface Props extends TextProps {
  textMessage?: string | number;
}

/**
 * A text of the app. Layouts are made for the designed sizes, so it doesn't follow the phone's font
 * size. Texts of several styles are put inside, in place of `textMessage`.
 */
export const CText = ({ textMessage = '', children = textMessage, ...rest }: Props) => (
  <Text testID="textMessageID" numberOfLines={100} {...rest} allowFontScaling={false}>
    {children}
  </Text>
);
