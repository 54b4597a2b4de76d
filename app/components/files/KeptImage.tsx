import { Image, type ImageProps } from 'react-native';
import { useKeptFile } from './useKeptFile';

interface Props extends Omit<ImageProps, 'source'> {
  /** Of a file that the app keeps, or any other that pictures can show. */
  address: string;
}

/** A picture that may lie on the phone; an empty place until it is there. */
export const KeptImage = ({ address, ...image }: Props) => (
  <Image {...image} source={{ uri: useKeptFile(address) ?? undefined }} />
);
