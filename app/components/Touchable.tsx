import {
  Platform,
  Pressable,
  type PressableProps,
  type StyleProp,
  StyleSheet,
  View,
  type ViewStyle,
} from 'react-native';

export interface TouchableProps extends Omit<PressableProps, 'style' | 'hitSlop' | 'children'> {
  children?: React.ReactNode;
  style?: StyleProp<ViewStyle>;
  /** Fades by default; null disables the effect. */
  pressedStyle?: ViewStyle | null;
  /** Extends the touch area beyond the edges, for elements smaller than a thumb. */
  hitSlop?: number;
}

/** Everything that can be pressed. */
export const Touchable = ({
  children,
  style,
  pressedStyle = styles.pressed,
  hitSlop,
  ...rest
}: TouchableProps) => (
  <Pressable
    role="button"
    // Otherwise the screen reader of iPhones can't reach the buttons inside.
    accessible={rest.role !== 'presentation'}
    {...rest}
    hitSlop={hitSlop}
    style={({ pressed }) => [style, pressed && pressedStyle]}
  >
    {/* Browsers ignore `hitSlop`, so a transparent layer extends the touch area. */}
    {hitSlop && Platform.OS === 'web' ? <View style={[styles.layer, { inset: -hitSlop }]} /> : null}
    {children}
  </Pressable>
);

const styles = StyleSheet.create({
  pressed: { opacity: 0.6 },
  layer: { position: 'absolute' },
});
