import type { ComponentProps, ReactNode } from 'react';
import { View } from 'react-native';
import { CText } from '@/components/CText';
import { CardTitle } from './CardTitle';

interface Props extends ComponentProps<typeof CardTitle> {
  /** Small at the right. */
  note?: string | null;
  children: ReactNode;
}

/** Cards below a title that stands there whether they have come or not. */
export const Titled = ({ note, aside, children, ...title }: Props) => (
  <View>
    <CardTitle {...title} aside={aside ?? <CText look="caption" textMessage={note} />} />
    {children}
  </View>
);
