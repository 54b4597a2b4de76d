import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { CText } from '@/components/CText';
import { useIsLocked } from '@/components/FormFrame';
import { Touchable } from '@/components/Touchable';
import { colors, type Look } from '@/core/theme';
import { Mark, type MarkProps } from './Mark';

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
  role: MarkProps['role'];
  onPress?: () => void;
  disabled?: boolean;
}

/** The row of a check box or a radio button. */
export const Choice = ({
  isCheck = false,
  label = '',
  name,
  iconSize,
  look = 'caption',
  color = colors.chevronColor,
  numberOfLines = 1,
  containerStyle,
  labelID,
  onPress,
  disabled = false,
  role,
  ...rest
}: Props) => {
  const isLocked = useIsLocked();
  const text = label.trim();
  return (
    <Touchable
      {...rest}
      role={role}
      aria-checked={isCheck}
      aria-label={text || name}
      disabled={disabled || isLocked}
      onPress={() => onPress?.()}
      hitSlop={9}
      pressedStyle={styles.pressed}
      style={[styles.row, containerStyle]}
    >
      <Mark role={role} isOn={isCheck} size={iconSize} />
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
