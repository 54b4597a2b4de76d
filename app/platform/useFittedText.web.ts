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
      const content = document.createRange();
      content.selectNodeContents(element);
      // Several tries, because letters shrink by whole pixels in some browsers.
      for (let tries = 0; tries < 4; tries += 1) {
        // Not `scrollWidth`, which is rounded: a text is cut off if half a pixel is missing.
        const wanted = content.getBoundingClientRect().width;
        const { width: room } = element.getBoundingClientRect();
        if (wanted <= room) return;
        const size = Number.parseFloat(getComputedStyle(element).fontSize);
        element.style.fontSize = `${Math.floor((10 * size * room) / wanted) / 10}px`;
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
