import type { ComponentProps, ReactNode } from 'react';
import { View } from 'react-native';
import { CardTitle } from './CardTitle';

interface Props extends ComponentProps<typeof CardTitle> {
  children: ReactNode;
}

/** Cards below a title. The title also shows while the cards load. */
export const Titled = ({ children, ...title }: Props) => (
  <View>
    <CardTitle {...title} />
    {children}
  </View>
);
