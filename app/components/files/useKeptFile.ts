import { useEffect, useState } from 'react';
import { isKept, openKept } from '@/platform/keptFiles';

/**
 * The address under which pictures and viewers find a file that the app keeps, or any other:
 * nothing until it is there, null if it is gone.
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
