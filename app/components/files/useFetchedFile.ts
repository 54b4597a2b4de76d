import { useEffect, useState } from 'react';
import type { LocalFile } from '@/platform/files';

/**
 * The address on the phone of a file that is fetched first: nothing while it is on its way, null if
 * it can't be had.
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
