import { type ComponentProps, useLayoutEffect, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import type { Coverable as Phone } from './Coverable';

/** Focus a button, not an input, which would open a phone's keyboard. */
const CONTROL = '[tabindex="0"], button, a[href]';

/** Browsers need `inert`, or the Tab key and screen readers would reach covered content. */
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

const styles = StyleSheet.create({
  // It gets the focus while a screen still loads: a frame around all of it says nothing.
  fill: { flex: 1, outlineStyle: 'solid', outlineWidth: 0 },
});
