import { useEffect, useState } from 'react';
import type { LocalFile } from '@/platform/files';
import { useWhenOnline } from '@/state/useWhenOnline';

/**
 * Downloads a file and returns its local address: undefined while it loads, null if that failed.
 * Tries again when the phone is back online, and after a return to the app.
 */
export const useFetchedFile = (
  url: string | undefined,
  fetchFile: (url: string) => Promise<LocalFile>,
) => {
  const [result, setResult] = useState<{ url: string; repeats: number; file: LocalFile | null }>();
  const file = result && result.url === url ? result.file : undefined;
  const [repeats, setRepeats] = useState(0);
  const repeat = (isQuiet: boolean) => {
    // A slow repetition may go on, unless an outage has interrupted it.
    if (isQuiet && result?.repeats !== repeats) return;
    if (!isQuiet) setResult(undefined);
    setRepeats((count) => count + 1);
  };
  useWhenOnline(file === null, repeat, true);

  useEffect(() => {
    if (!url) return;
    let isCurrent = true;
    fetchFile(url).then(
      (fetched) => {
        if (isCurrent) setResult({ url, repeats, file: fetched });
        else fetched.release();
      },
      () => {
        if (isCurrent) setResult({ url, repeats, file: null });
      },
    );
    return () => {
      isCurrent = false;
    };
  }, [url, repeats]);

  useEffect(() => () => result?.file?.release(), [result]);

  return file === null ? null : file?.uri;
};
