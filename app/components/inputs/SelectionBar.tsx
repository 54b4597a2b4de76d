import {
  Image,
  type ImageStyle,
  type StyleProp,
  StyleSheet,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native';
import { CText } from '@/components/CText';
import { useIsLocked } from '@/components/FormFrame';
import { Touchable } from '@/components/Touchable';
import { Images } from '@/core/theme';

export interface SelectionProps {
  componentTitle?: string;
  value?: string | number | null;
  placeholderText?: string;
  action?: () => void;
  disabled?: boolean;
  isIconShow?: boolean;
  testID?: string;
  titleStyle?: StyleProp<TextStyle>;
  valueStyle?: StyleProp<TextStyle>;
  placeHolderStyle?: StyleProp<TextStyle>;
  containerStyle?: StyleProp<ViewStyle>;
  iconStyle?: StyleProp<ImageStyle>;
}

interface Props extends SelectionProps {
  barStyle: StyleProp<ViewStyle>;
  numberOfLines?: number;
}

/** Shows the selected value. A press opens the choices. */
export const SelectionBar = ({
  componentTitle,
  value,
  placeholderText,
  action,
  disabled = false,
  isIconShow = true,
  testID,
  titleStyle,
  valueStyle,
  placeHolderStyle,
  containerStyle,
  iconStyle,
  barStyle,
  numberOfLines,
}: Props) => {
  const isLocked = useIsLocked();
  const isChosen = value != null && value !== '';
  const text = isChosen ? value : placeholderText;
  return (
    <View style={containerStyle}>
      {componentTitle ? (
        <CText look="label" textMessage={componentTitle} style={[styles.title, titleStyle]} />
      ) : null}
      <Touchable
        testID={testID}
        aria-label={[componentTitle, text].filter(Boolean).join(', ')}
        onPress={action}
        disabled={disabled || isLocked}
        style={[styles.bar, barStyle]}
      >
        <CText
          look="value"
          textMessage={text}
          numberOfLines={numberOfLines}
          style={[styles.text, isChosen ? valueStyle : placeHolderStyle]}
        />
        {isIconShow ? (
          <Image source={Images.images.arrow.rightArrowNew} style={[styles.arrow, iconStyle]} />
        ) : null}
      </Touchable>
    </View>
  );
};

const styles = StyleSheet.create({
  bar: { flexDirection: 'row', alignItems: 'center', gap: 10, paddingHorizontal: 12 },
  title: { marginBottom: 8 },
  text: { flex: 1 },
  arrow: { width: 18, height: 18 },
});
