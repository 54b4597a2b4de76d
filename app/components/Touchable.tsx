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
  /** Fades by default; null shows nothing. */
  pressedStyle?: ViewStyle | null;
  /** How far beyond its edges a press still counts, for what looks smaller than a thumb. */
  hitSlop?: number;
}

/** Anything that can be pressed. */
export const Touchable = ({
  children,
  style,
  pressedStyle = styles.pressed,
  hitSlop,
  ...rest
}: TouchableProps) => (
  <Pressable
    role="button"
    {...rest}
    hitSlop={hitSlop}
    style={({ pressed }) => [style, pressed && pressedStyle]}
  >
    {/* Browsers know no hit slop: there a clear layer reaches out. */}
    {hitSlop && Platform.OS === 'web' ? <View style={[styles.layer, { inset: -hitSlop }]} /> : null}
    {children}
  </Pressable>
);

const styles = StyleSheet.create({
  pressed: { opacity: 0.6 },
  layer: { position: 'absolute' },
});
