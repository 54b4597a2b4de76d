import { useEffect, useState } from 'react';
import { getAccessToken, getLoggedInEmpId } from '@/core/session';
import { renewToken } from '@/network/restService';
import { downloadFile, type LocalFile } from '@/platform/files';

const download = async (url: string, extension: string) => {
  const owner = getLoggedInEmpId();
  const load = () =>
    downloadFile(url, {
      headers: { Pragma: 'no-cache', Authorization: `Bearer ${getAccessToken()}` },
      extension,
      keep: owner && extension === 'pdf' ? { owner, beginning: '%PDF' } : undefined,
    });
  const token = getAccessToken();
  return load().catch(async (error) => {
    if (!/\b401\b/.test(String(error))) throw error;
    await renewToken(token);
    return load();
  });
};

/**
 * A document that the server gives to signed-in employees only, as a file on the phone: nothing
 * while it is on its way, null if it can't be had. PDFs are kept for the employee's next look.
 */
export const useFileDownload = (url: string | undefined, extension: string) => {
  const [result, setResult] = useState<{ url: string; file: LocalFile | null }>();
  const file = result && result.url === url ? result.file : undefined;

  useEffect(() => {
    if (!url) return;
    let isCurrent = true;
    download(url, extension).then(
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
  }, [url]);

  useEffect(() => () => result?.file?.release(), [result]);

  return file === null ? null : file?.uri;
};
