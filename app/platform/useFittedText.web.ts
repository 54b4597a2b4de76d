import { useLayoutEffect, useRef } from 'react';
import type { Text } from 'react-native';

/** Replaces `adjustsFontSizeToFit` in browsers: shrinks a text of one line until it fits. */
export const useFittedText = (text: unknown) => {
  const ref = useRef<Text>(null);
  useLayoutEffect(() => {
    const element = ref.current as unknown as HTMLElement | null;
    if (!element) return;
    const own = element.style.fontSize;
    const fit = () => {
      element.style.fontSize = own;
      // Several tries, because letters shrink by whole pixels in some browsers.
      for (let tries = 0; tries < 4; tries += 1) {
        const { clientWidth, scrollWidth } = element;
        if (scrollWidth <= clientWidth) return;
        const size = Number.parseFloat(getComputedStyle(element).fontSize);
        // Both widths are rounded, and half a pixel too little would cut the text off.
        const fitting = (size * (clientWidth - 1)) / scrollWidth;
        element.style.fontSize = `${Math.floor(10 * fitting) / 10}px`;
      }
    };
    let width = -1;
    // Only changes of the width count, because shrinking changes the height.
    const observer = new ResizeObserver(() => {
      if (width !== element.clientWidth) fit();
      width = element.clientWidth;
    });
    fit();
    observer.observe(element);
    return () => {
      observer.disconnect();
      element.style.fontSize = own;
    };
  }, [text]);
  return ref;
};
