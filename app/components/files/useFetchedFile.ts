import { useEffect, useState } from 'react';
import type { LocalFile } from '@/platform/files';

/**
 * Downloads a file and returns its local address: undefined while it loads, null if that failed.
 */
export const useFetchedFile = (
  url: string | undefined,
  fetchFile: (url: string) => Promise<LocalFile>,
) => {
  const [result, setResult] = useState<{ url: string; file: LocalFile | null }>();
  const file = result && result.url === url ? result.file : undefined;

  useEffect(() => {
    if (!url) return;
    let isCurrent = true;
    fetchFile(url).then(
      (fetched) => {
        if (isCurrent) setResult({ url, file: fetched });
        else fetched.release();
      },
      () => {
        if (isCurrent) setResult({ url, file: null });
      },
    );
    return () => {
      isCurrent = false;
    };
  }, [url]);

  useEffect(() => () => result?.file?.release(), [result]);

  return file === null ? null : file?.uri;
};
