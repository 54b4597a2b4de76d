import type { ComponentProps } from 'react';
import { useFittedText } from '@/platform/useFittedText';
import { CText } from './CText';

/** A text on one line, such as an amount. It shrinks if there is no room for it. */
export const FittedText = (props: ComponentProps<typeof CText>) => (
  <CText
    {...props}
    ref={useFittedText(props.textMessage ?? props.children)}
    numberOfLines={1}
    adjustsFontSizeToFit
  />
);
