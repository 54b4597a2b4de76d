import { Image, type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { CText } from '@/components/CText';
import { useIsLocked } from '@/components/FormFrame';
import { Touchable } from '@/components/Touchable';
import { colors, type Look } from '@/core/theme';
import type { Picture } from '@/core/theme/images';
import { fontScaling } from '@/core/utils';

export interface ChoiceProps {
  isCheck?: boolean;
  label?: string;
  /** For screen readers, if there is no label. */
  name?: string;
  iconSize?: number;
  look?: Look;
  /** The colour of the label. */
  color?: string;
  numberOfLines?: number;
  containerStyle?: StyleProp<ViewStyle>;
  testID?: string;
  labelID?: string;
}

interface Props extends ChoiceProps {
  role: 'checkbox' | 'radio';
  picture: Picture;
  onPress?: () => void;
  disabled?: boolean;
}

/** The row of a check box or a radio button. */
export const Choice = ({
  isCheck = false,
  label = '',
  name,
  iconSize = fontScaling(22),
  look = 'caption',
  color = colors.chevronColor,
  numberOfLines = 1,
  containerStyle,
  labelID,
  picture,
  onPress,
  disabled = false,
  ...rest
}: Props) => {
  const isLocked = useIsLocked();
  const text = label.trim();
  return (
    <Touchable
      {...rest}
      aria-checked={isCheck}
      aria-label={text || name}
      disabled={disabled || isLocked}
      onPress={() => onPress?.()}
      hitSlop={9}
      pressedStyle={styles.pressed}
      style={[styles.row, containerStyle]}
    >
      <Image source={picture} style={{ width: iconSize, height: iconSize }} />
      {text ? (
        <CText
          testID={labelID}
          look={look}
          color={color}
          textMessage={text}
          numberOfLines={numberOfLines}
          style={styles.label}
        />
      ) : null}
    </Touchable>
  );
};

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center' },
  pressed: { opacity: 0.8 },
  label: {
    flexShrink: 1,
    marginHorizontal: 10,
  },
});
