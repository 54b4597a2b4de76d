import { Image, type ImageProps } from 'react-native';
import { useKeptFile } from './useKeptFile';

interface Props extends Omit<ImageProps, 'source'> {
  /** The address of a file that the app has stored, or of any other picture. */
  address: string;
}

/** A picture that may have to be read from the phone's storage first. */
export const KeptImage = ({ address, ...image }: Props) => (
  <Image
    {...image}
    // Otherwise Android decodes servers' photos in full size. A report with a dozen would fill its memory.
    resizeMethod="resize"
    source={{ uri: useKeptFile(address) ?? undefined }}
  />
);
