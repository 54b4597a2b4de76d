import { getAccessToken, getLoggedInEmpId } from '@/core/session';
import { renewToken } from '@/network/restService';
import { downloadFile } from '@/platform/files';
import { useFetchedFile } from './useFetchedFile';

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
 * A document that the server gives to signed-in employees only. PDFs are kept for the employee's
 * next look.
 */
export const useFileDownload = (url: string | undefined, extension: string) =>
  useFetchedFile(url, (wanted) => download(wanted, extension));
