/*
 * Sends a form's files to the document service. `upload` marks the file as running in the store,
 * lets `send` make the request and writes the outcome to the draft, so the path of a stored file
 * lives in the draft and the status in the store. A store subscription ties the two together: once
 * the draft no longer holds the file, the request is aborted. `findFailed` needs both sides to
 * tell which files are still without an answer.
 */
import { showError } from '@/components/messages/showError';
import { getLoggedInEmpId } from '@/core/session';
import { getStore } from '@/core/store';
import { isCancelled, isLost, toRefusal } from '@/network/refusals';
import { repeatAfterSleep } from '@/network/repeatAfterSleep';
import { requestAction } from '@/network/request';
import { callServer, isSessionOver } from '@/network/restService';
import { createUpload } from '@/platform/files';
import { openKept } from '@/platform/keptFiles';
import { defineSlice } from '@/state/slice';
import { type AddedFile, type Attachment, changeFiles, type FilesDraft } from './addedFiles';

/**
 * "failed" means that the answer got lost, "refused" covers other errors. Undefined stands for an
 * upload that is done, cancelled or cut off by the end of the session.
 */
type Status = 'running' | 'failed' | 'refused' | undefined;

interface UploadState {
  /** The state of each upload, by the file's local address. */
  uploads: Record<string, Status>;
  /** Drafts for which a file is being copied. */
  adding: Record<string, boolean>;
}

declare module '@/core/store' {
  interface AppState {
    uploadState: UploadState;
  }
}

export const uploads = defineSlice<UploadState>({
  name: 'uploadState',
  initial: { uploads: {}, adding: {} },
  // Uploads end with the app. The form starts them again.
  transient: ['uploads', 'adding'],
  on: {
    UPLOAD_STATUS: ({ uploads }, { address, status }) => ({
      uploads: { ...uploads, [address]: status },
    }),
    FILE_ADDING: ({ adding }, { form, isAdding }) => ({ adding: { ...adding, [form]: isAdding } }),
  },
});

type Stored = Partial<{ filePath: string; fileType: string }> | null;

const send = async (
  { address = '', name = '', mediaType = '' }: AddedFile,
  signal: AbortSignal,
): Promise<Attachment> => {
  // Stands before the `try`: if opening fails, there is nothing to release.
  const file = await openKept(address);
  try {
    const data = await createUpload({ uri: file.uri, name, type: mediaType });
    const action = requestAction('UPLOAD_DOC', { data });
    const request = { ...action, requestParams: { ...action.requestParams, signal } };
    // Accepts a single object as well as a list, of which the first entry counts. An empty list or
    // null ends in the error below.
    const [stored] = [await callServer(request)].flat() as Stored[];
    if (!stored?.filePath) throw new Error('The server has not stored the file');
    // The type is included only if the server names one. Otherwise the spread in `change` would
    // overwrite the file's own type with undefined.
    return { url: stored.filePath, ...(stored.fileType && { fileType: stored.fileType }) };
  } finally {
    file.release();
  }
};

/**
 * Uploads a file of a form. Never runs twice for one file, and ends when the file is removed or the
 * form discarded. With `isQuiet` only the file's tile tells of a failure.
 */
export const upload = async (draft: FilesDraft, file: AddedFile, isQuiet = false) => {
  const { address = '' } = file;
  const { getState, dispatch, subscribe } = getStore();
  // Nothing is awaited between this check and `mark('running')`, so two quick taps can't both get
  // through.
  if (getState().uploadState.uploads[address] === 'running') return;
  const mark = (status: Status) => dispatch({ type: 'UPLOAD_STATUS', address, status });
  mark('running');
  const owner = getLoggedInEmpId();
  const control = new AbortController();
  const isThis = (one: AddedFile) => one.address === address;
  // Works on the files that the draft holds now. If this one has been removed, nothing matches and
  // a late result can't bring it back.
  const change = (news: Partial<AddedFile>) =>
    changeFiles(draft, (held) => held.map((one) => (isThis(one) ? { ...one, ...news } : one)));
  const isHeld = () => draft.get('attachments').some(isThis);
  // Checked after each dispatch. Only the address matters, so other changes to the file don't
  // abort its upload.
  const stopWatching = subscribe(() => isHeld() || control.abort());
  change({ isCancelled: undefined });
  try {
    const stored = await repeatAfterSleep(
      () => send(file, control.signal),
      (failure) => isCancelled(failure) || getLoggedInEmpId() !== owner,
    );
    // The path comes before the status is cleared, so that the file never looks as if it were
    // neither running nor uploaded.
    change(stored);
    mark(undefined);
  } catch (error) {
    if (isCancelled(error)) change({ isCancelled: true });
    const hasFailed = !isCancelled(error) && !isSessionOver(error);
    const failure = isLost(error) ? 'failed' : 'refused';
    mark(hasFailed ? failure : undefined);
    // Nobody needs a message about a file that has left the form.
    if (hasFailed && isHeld() && !isQuiet) showError(toRefusal(error));
  } finally {
    stopWatching();
  }
};

/** The files of a form whose upload has got no answer. */
export const findFailed = (files: readonly AddedFile[], uploads: UploadState['uploads']) =>
  files.filter(({ url, address = '' }) => !url && uploads[address] === 'failed');
