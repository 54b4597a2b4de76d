import type { ComponentProps, ReactNode } from 'react';
import { View } from 'react-native';
import { CardTitle } from './CardTitle';

interface Props extends ComponentProps<typeof CardTitle> {
  children: ReactNode;
}

/** Cards below a title that stands there whether they have come or not. */
export const Titled = ({ children, ...title }: Props) => (
  <View>
    <CardTitle {...title} />
    {children}
  </View>
);
