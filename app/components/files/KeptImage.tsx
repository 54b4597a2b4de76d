import { useEffect, useState } from 'react';
import { Image, type ImageProps } from 'react-native';
import { isKept, openKept } from '@/platform/keptFiles';

interface Props extends Omit<ImageProps, 'source'> {
  /** Of a file that the app keeps, or any other that pictures can show. */
  address: string;
}

/** A picture that may lie on the phone; an empty place until it is there. */
export const KeptImage = ({ address, ...image }: Props) => {
  const [uri, setUri] = useState<string>();

  useEffect(() => {
    if (!isKept(address)) return setUri(address);
    let release: (() => void) | undefined;
    let isGone = false;
    openKept(address).then(
      (file) => {
        if (isGone) return file.release();
        release = file.release;
        setUri(file.uri);
      },
      () => setUri(undefined),
    );
    return () => {
      isGone = true;
      release?.();
    };
  }, [address]);

  return <Image {...image} source={{ uri }} />;
};
