/*
 * Adds the employee's token to downloads and leaves loading, repeating and releasing to
 * `useFetchedFile`. A download passes through two layers: the inner one renews a refused token
 * once, the outer one deals with interruptions while the app sleeps.
 */
import { getAccessToken, getLoggedInEmpId } from '@/core/session';
import { getStore } from '@/core/store';
import { repeatAfterSleep } from '@/network/repeatAfterSleep';
import { renewToken } from '@/network/restService';
import { downloadFile, removeDownloads } from '@/platform/files';
import { useFetchedFile } from './useFetchedFile';

/** Deletes the downloads of former employees. */
export const tidyDownloads = () => removeDownloads(getStore().getState().signUpState.lastEmpId);

const download = async (url: string, extension: string, isKept: boolean) => {
  const owner = getLoggedInEmpId();
  // Reads the token at each call, so that the repetition after a renewal sends the new one.
  const load = () =>
    downloadFile(url, {
      headers: { Pragma: 'no-cache', Authorization: `Bearer ${getAccessToken()}` },
      extension,
      keep: owner && isKept ? { owner, beginning: '%PDF' } : undefined,
    });
  const loadAsSignedIn = () => {
    // Remembered before the request, so that `renewToken` learns which token was refused.
    const token = getAccessToken();
    return load().catch(async (error) => {
      // The status is only found in the error's text: "status: 401" matches, "status: 4010"
      // doesn't. A second 401 is passed on.
      if (!/\b401\b/.test(String(error))) throw error;
      await renewToken(token);
      return load();
    });
  };
  return repeatAfterSleep(loadAsSignedIn, () => getLoggedInEmpId() !== owner);
};

/** Downloads a document that needs a signed-in employee. PDFs are cached by default. */
export const useFileDownload = (
  url: string | undefined,
  extension: string,
  isKept = extension === 'pdf',
) => useFetchedFile(url, (wanted) => download(wanted, extension, isKept));
