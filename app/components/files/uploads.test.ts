/*
 * Runs `upload` against a real store and a real draft, while the server and the phone's files are
 * mocked. `begin` starts an upload that stays open until a test cancels it or the code aborts it.
 * The tests then compare what the draft holds with what `findFailed` reports.
 */
import { combineReducers, createStore } from 'redux';
import { type AppStore, provideStore } from '@/core/store';
import { callServer } from '@/network/restService';
import { drafts, openDraft } from '@/state/drafts';
import type { AddedFile } from './addedFiles';
import { findFailed, upload, uploads } from './uploads';

jest.mock('@/platform/files', () => ({ createUpload: async () => new FormData() }));
jest.mock('@/platform/keptFiles', () => ({
  openKept: async (uri: string) => ({ uri, release: () => {} }),
}));
jest.mock('@/network/restService', () => ({ callServer: jest.fn(), isSessionOver: () => false }));

const PHOTO = { address: 'photo.png', name: 'photo.png' };

/** An upload that is under way, and what the form knows about it. */
const begin = async () => {
  const session = () => ({ loggedInEmpId: '10015' });
  const store = createStore(
    combineReducers({
      draftState: drafts.reducer,
      uploadState: uploads.reducer,
      signUpState: session,
    } as never),
  ) as unknown as AppStore;
  provideStore(() => store);
  const draft = openDraft('task', { attachments: [] as AddedFile[] });
  draft.set('attachments', [PHOTO]);
  // `cancel` does nothing until the mocked server is called, which replaces it with the rejection
  // of that request.
  const call = { isAborted: false, cancel: () => {} };
  jest.mocked(callServer).mockImplementation(
    ({ requestParams }) =>
      new Promise((_, reject) => {
        call.cancel = () => reject({ isCancelled: true });
        // An abort by the code ends the request just as a cancellation does, but also leaves a
        // trace in `isAborted`.
        requestParams.signal.addEventListener('abort', () => {
          call.isAborted = true;
          call.cancel();
        });
      }),
  );
  const ended = upload(draft, PHOTO);
  // The file is opened and the form data made before the server is called. This lets those
  // promises settle, so that `call.cancel` belongs to the request.
  await new Promise((done) => setTimeout(done));
  // Reads draft and store anew at each call, so it can be asked before and after a change.
  const failed = () => findFailed(draft.get('attachments'), store.getState().uploadState.uploads);
  return { draft, call, ended, failed };
};

test('a cancelled upload is no failed one, which would be repeated, and starts again for a tap', async () => {
  const { draft, call, ended, failed } = await begin();
  call.cancel();
  await ended;
  expect(draft.get('attachments')).toEqual([{ ...PHOTO, isCancelled: true }]);
  expect(failed()).toEqual([]);
  // From here the server answers at once. `toEqual` ignores keys that are undefined, so the
  // cleared `isCancelled` doesn't count below.
  jest.mocked(callServer).mockResolvedValue({ filePath: 'stored.png' });
  await upload(draft, PHOTO);
  expect(draft.get('attachments')).toEqual([{ ...PHOTO, url: 'stored.png' }]);
});

test.each([
  ['repeated if nobody has answered', { code: 'ERR_NETWORK' }, [PHOTO]],
  ['not repeated if the server refuses it', { error_code: 7, error: 'Too large' }, []],
])('an upload is %s', async (_, failure, expected) => {
  const { draft, call, ended, failed } = await begin();
  // Ends the first upload. While it is running, a second one for the same address would return
  // without a request.
  call.cancel();
  await ended;
  jest.mocked(callServer).mockRejectedValue(failure);
  await upload(draft, PHOTO, true);
  expect(failed()).toMatchObject(expected);
  expect(failed()).toHaveLength(expected.length);
});

test.each(['removed', 'discarded'])('the upload ends with a file that is %s', async (how) => {
  const { draft, call, ended } = await begin();
  // A changed entry with the same address is still the same file, so the upload must go on.
  draft.set('attachments', [{ ...PHOTO, size: 7 }]);
  expect(call.isAborted).toBe(false);
  if (how === 'removed') draft.set('attachments', []);
  else draft.discard();
  expect(call.isAborted).toBe(true);
  await ended;
  expect(draft.get('attachments')).toEqual([]);
});
