import { memo, type ReactNode, useMemo } from 'react';
import {
  ActivityIndicator,
  type StyleProp,
  StyleSheet,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native';
import { CText } from '@/components/CText';
import { Touchable, type TouchableProps } from '@/components/Touchable';
import { colors } from '@/core/theme';

interface Props extends Omit<TouchableProps, 'style' | 'children' | 'pressedStyle' | 'hitSlop'> {
  text: ReactNode;
  onPress: () => void;
  type?: 'primary' | 'secondary' | 'tertiary';
  /** Background while pressed. If unset, the button fades. */
  underlayColor?: string;
  rounded?: boolean;
  /** Dark loader, for buttons on a light background. */
  outLined?: boolean;
  /** Changes only the look: in groups of buttons all but the selected one look disabled. */
  disabled?: boolean;
  disabledContainerStyle?: StyleProp<ViewStyle>;
  disabledTextStyle?: StyleProp<TextStyle>;
  containerStyle?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
  loading?: boolean;
  icon?: ReactNode;
}

/** "baseButton" and "text" give "baseButton_text"; "list_row" and "text" give "list_rowText". */
export const composeTestID = (base: string, suffix: string) => {
  if (!base) return suffix;
  return base.includes('_')
    ? `${base}${suffix.charAt(0).toUpperCase()}${suffix.slice(1)}`
    : `${base}_${suffix}`;
};

const DEBOUNCE_MS = 500;

/** Runs the action for the first of several quick presses. */
const debounce = (action: () => void) => {
  let last = Number.NEGATIVE_INFINITY;
  return () => {
    const now = performance.now();
    const isFirst = now - last >= DEBOUNCE_MS;
    last = now;
    if (isFirst) action();
  };
};

/** A button with a look of its own, such as a chip of a group. The usual one is `CButton`. */
export const Button = memo(
  ({
    text,
    onPress,
    type = 'primary',
    underlayColor,
    rounded = false,
    outLined = false,
    disabled = false,
    disabledContainerStyle,
    disabledTextStyle,
    containerStyle,
    textStyle,
    loading = false,
    icon,
    testID = 'baseButton',
    ...rest
  }: Props) => {
    const press = useMemo(() => debounce(onPress), [onPress]);
    return (
      <Touchable
        aria-busy={loading}
        {...rest}
        hitSlop={4}
        testID={testID}
        disabled={loading}
        onPress={press}
        pressedStyle={underlayColor ? { backgroundColor: underlayColor } : styles.pressed}
        style={[
          styles.button,
          type !== 'tertiary' && styles.bordered,
          rounded && styles.rounded,
          containerStyle,
          disabled && disabledContainerStyle,
        ]}
      >
        {text ? (
          <CText
            testID={composeTestID(testID, 'text')}
            numberOfLines={1}
            style={[
              styles.label,
              textStyle,
              disabled && disabledTextStyle,
              loading && styles.hidden,
            ]}
          >
            {text}
          </CText>
        ) : null}
        {icon}
        {loading ? (
          <View testID={composeTestID(testID, 'loader')} style={styles.loader}>
            <ActivityIndicator
              size="small"
              color={outLined ? colors.primaryText : colors.whiteColor}
            />
          </View>
        ) : null}
      </Touchable>
    );
  },
);

const styles = StyleSheet.create({
  button: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', height: 34 },
  bordered: { borderWidth: 1 },
  rounded: { borderRadius: 52 },
  pressed: { opacity: 0.85 },
  label: { color: 'red' },
  // Hidden, but still takes up its space.
  hidden: { opacity: 0 },
  loader: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
});
