import type { ComponentProps, ReactNode } from 'react';
import { View } from 'react-native';
import { CText } from '@/components/CText';
import { CardTitle } from '@/components/dashboards/CardTitle';

interface Props extends Omit<ComponentProps<typeof CardTitle>, 'aside'> {
  /** Small at the right. */
  note?: string | null;
  children: ReactNode;
}

/** Cards below a title that stands there whether they have come or not. */
export const Titled = ({ note, children, ...title }: Props) => (
  <View>
    <CardTitle {...title} aside={<CText look="caption" textMessage={note} />} />
    {children}
  </View>
);
