import { StyleSheet, View, type ViewStyle } from 'react-native';

/** What of halos shows: nothing while somebody scrolls. */
const SHOWN = '--pulse-halo';
const REST_MS = 200;

// Browsers work on every animation in every frame of a scroll, and would drop half of them.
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

/** Browsers beat by themselves; a clock would make them lay out each pulse at each frame. */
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
