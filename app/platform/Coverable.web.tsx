import { type ComponentProps, useLayoutEffect, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import type { Coverable as Phone } from './Coverable';

/** Pressed by the keyboard; no field to type in, which would open a phone's keyboard. */
const CONTROL = '[tabindex="0"], button, a[href]';

/** Browsers would let the Tab key and screen readers into what is covered. */
export const Coverable = ({
  isCovered,
  takesFocus = false,
  children,
}: ComponentProps<typeof Phone>) => {
  const view = useRef<View>(null);
  const last = useRef<HTMLElement>(null);

  useLayoutEffect(() => {
    const element = view.current as unknown as HTMLElement;
    if (isCovered || element.contains(document.activeElement)) return;
    const first = () => element.querySelector<HTMLElement>(CONTROL) ?? element;
    const next = last.current ?? (takesFocus ? first() : null);
    next?.focus({ preventScroll: true });
  }, [isCovered, takesFocus]);

  return (
    <View
      ref={view}
      style={styles.fill}
      tabIndex={-1}
      aria-hidden={isCovered}
      onFocus={({ target }) => {
        last.current = target as unknown as HTMLElement;
      }}
      {...{ inert: isCovered }}
    >
      {children}
    </View>
  );
};

const styles = StyleSheet.create({ fill: { flex: 1 } });
