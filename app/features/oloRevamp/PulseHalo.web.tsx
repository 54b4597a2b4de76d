import { StyleSheet, View, type ViewStyle } from 'react-native';

/** Hides the animation while people scroll. */
const SHOWN = '--pulse-halo';
const REST_MS = 200;

// Animations would make browsers drop half of the frames while scrolling.
let rest: ReturnType<typeof setTimeout> | undefined;
const hold = () => {
  const { style } = document.documentElement;
  if (rest) clearTimeout(rest);
  else style.setProperty(SHOWN, 'none');
  rest = setTimeout(() => {
    rest = undefined;
    style.removeProperty(SHOWN);
  }, REST_MS);
};
document.addEventListener('scroll', hold, { capture: true, passive: true });

/** A CSS animation: a JavaScript clock would cause a layout in every frame. */
export const PulseHalo = ({ style }: { style: ViewStyle[] }) => (
  <View style={[style, styles.spread]} />
);

const styles = StyleSheet.create({
  spread: {
    display: `var(${SHOWN}, flex)`,
    animationKeyframes: {
      from: { opacity: 0.6, transform: 'scale(0.4)' },
      to: { opacity: 0, transform: 'scale(1)' },
    },
    animationDuration: '1600ms',
    animationTimingFunction: 'ease-out',
    animationIterationCount: 'infinite',
  } as unknown as ViewStyle,
});
