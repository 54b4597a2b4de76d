import { useEffect, useState } from 'react';
import { getAccessToken } from '@/core/session';
import { downloadFile, type LocalFile } from '@/platform/files';
import { useAppState } from '@/state/hooks';

/**
 * A document that the server gives to signed-in employees only, as a file on the phone: nothing
 * while it is on its way, null if it can't be had. PDFs are kept for the next time.
 */
export const useFileDownload = (url: string | undefined, extension: string) => {
  const token = useAppState(() => getAccessToken());
  const [result, setResult] = useState<{ url: string; file: LocalFile | null }>();
  const file = result && result.url === url ? result.file : undefined;

  useEffect(() => {
    // A new token is for what is missing yet: it doesn't start a video over.
    if (!url || file) return;
    let isCurrent = true;
    downloadFile(url, {
      headers: { Pragma: 'no-cache', Authorization: `Bearer ${token}` },
      extension,
      keep: extension === 'pdf',
    }).then(
      (downloaded) => {
        if (isCurrent) setResult({ url, file: downloaded });
        else downloaded.release();
      },
      () => {
        if (isCurrent) setResult({ url, file: null });
      },
    );
    return () => {
      isCurrent = false;
    };
  }, [url, token]);

  useEffect(() => () => result?.file?.release(), [result]);

  return file === null ? null : file?.uri;
};
