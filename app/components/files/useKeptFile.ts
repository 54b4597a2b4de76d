import { useEffect, useState } from 'react';
import { isKept, openKept } from '@/platform/keptFiles';

/**
 * Returns an address that images and viewers can open: undefined while the file is read, null if it
 * is gone.
 */
export const useKeptFile = (address: string | undefined) => {
  const [opened, setOpened] = useState<{ address: string; uri: string | null }>();

  useEffect(() => {
    if (!isKept(address)) return;
    let release: (() => void) | undefined;
    let isGone = false;
    openKept(address).then(
      (file) => {
        if (isGone) return file.release();
        release = file.release;
        setOpened({ address, uri: file.uri });
      },
      () => setOpened({ address, uri: null }),
    );
    return () => {
      isGone = true;
      release?.();
    };
  }, [address]);

  if (!isKept(address)) return address;
  return opened?.address === address ? opened.uri : undefined;
};
