/*
 * Drives the hook through a small app with a real store, while downloads and the renewal of tokens
 * are mocked. Changes to the store open and close a document, switch the network or replace the
 * token, and `shown` holds what the hook returned last. Each test closes its document at the end,
 * because the app and the store are shared by all of them.
 */
import { act } from 'react';
import { AppRegistry } from 'react-native';
import { Provider, useSelector } from 'react-redux';
import { createStore } from 'redux';
import { type AppAction, type AppStore, provideStore } from '@/core/store';
import { renewToken } from '@/network/restService';
import { downloadFile, type LocalFile } from '@/platform/files';
import { connectivity, setNetworkStatus } from '@/state/connectivity';
import { renewScreens } from '@/state/refreshes';
import { useFileDownload } from './useFileDownload';

jest.mock('@/platform/files');
jest.mock('@/network/restService');

interface State {
  url?: string;
  signUpState: { loginUserData: { access_token: string } };
  connectivityReducer: typeof connectivity.initial;
}
const initial: State = {
  signUpState: { loginUserData: { access_token: 'old' } },
  connectivityReducer: { ...connectivity.initial, isConnected: true },
};
/**
 * Merges the `change` of an action into the state, so a test can set any part without a reducer of
 * its own.
 */
const store = createStore((state: State = initial, action: { type: string; change?: object }) => ({
  ...state,
  ...action.change,
}));
provideStore(() => store as unknown as AppStore);

/**
 * Undefined while loading, null after a failure, otherwise the local address. It keeps its last
 * value when the document closes.
 */
let shown: string | null | undefined;
const Document = ({ url }: { url: string }) => {
  shown = useFileDownload(url, 'mp4');
  return null;
};
/**
 * Without a url the document unmounts, which runs the cleanups of the hook.
 */
const Viewer = () => {
  const url = useSelector((state: State) => state.url);
  return url ? <Document url={url} /> : null;
};

/**
 * The async `act` waits for effects and settled promises, so the tests can check `shown` right
 * after it.
 */
const change = (part: Partial<State>) =>
  act(async () => store.dispatch({ type: 'CHANGE', change: part }));
const open = (url?: string) => change({ url });
/**
 * Passes the event through the real connectivity reducer and stores the result, as the store's own
 * reducer knows only `change`.
 */
const report = (event: AppAction) =>
  change({
    connectivityReducer: connectivity.reducer(store.getState().connectivityReducer, event),
  });
const connect = (isConnected: boolean) => report(setNetworkStatus(isConnected));

beforeAll(() => {
  AppRegistry.registerComponent('test', () => () => (
    <Provider store={store}>
      <Viewer />
    </Provider>
  ));
  return act(async () =>
    AppRegistry.runApplication('test', { rootTag: document.createElement('div') }),
  );
});
// Also removes queued answers and call counts, including those of `release`, so that each test
// counts from zero.
beforeEach(() => jest.resetAllMocks());

const release = jest.fn();

test('a document refused for its old token comes with a new one, another failure stays', async () => {
  // The renewal has to put the token into the store itself, because the repeated download reads it
  // from there.
  jest.mocked(renewToken).mockImplementation(async () => {
    const signUpState = { loginUserData: { access_token: 'new' } };
    store.dispatch({ type: 'CHANGE', change: { signUpState } });
  });
  // The answers are used up in order: the first two belong to "a", the third to "b".
  jest
    .mocked(downloadFile)
    .mockRejectedValueOnce(new Error('response has status: 401'))
    .mockResolvedValueOnce({ uri: 'file:a', release })
    .mockRejectedValueOnce(new Error('response has status: 404'));
  await open('a');
  expect(shown).toBe('file:a');
  await open('b');
  expect(shown).toBeNull();
  const tokens = jest.mocked(downloadFile).mock.calls.map(([, { headers }]) => headers);
  expect(tokens.map(({ Authorization }) => Authorization)).toEqual([
    'Bearer old',
    'Bearer new',
    'Bearer new',
  ]);
  // The 404 of "b" must not cause another renewal.
  expect(renewToken).toHaveBeenCalledTimes(1);
  await open();
});

test('a document that failed offline comes when the phone is online again', async () => {
  jest.mocked(downloadFile).mockRejectedValueOnce(new Error('Network request failed'));
  jest.mocked(downloadFile).mockResolvedValueOnce({ uri: 'file:a', release });
  await connect(false);
  await open('a');
  expect(shown).toBeNull();
  await connect(true);
  expect(shown).toBe('file:a');
  await open();
});

test('after a return a failed document is repeated without a loader, one repetition at a time', async () => {
  jest.useFakeTimers({ now: Date.now() + 3_600_000 });
  const pass = (seconds: number) => act(async () => jest.advanceTimersByTime(seconds * 1000));
  let finish = () => {};
  // Stays open until `finish` is called. Both the third and the fourth download get this same
  // promise.
  const slow = new Promise<LocalFile>((resolve) => {
    finish = () => resolve({ uri: 'file:a', release });
  });
  jest.mocked(downloadFile).mockRejectedValueOnce(new Error('Network request failed'));
  jest.mocked(downloadFile).mockRejectedValueOnce(new Error('Network request failed'));
  jest.mocked(downloadFile).mockReturnValue(slow);
  await report(renewScreens());
  await open('a');
  // Two downloads fail and the third hangs. The 60 seconds add no fourth, since a quiet repetition
  // waits for the result of the one before.
  for (const seconds of [5, 5, 60]) await pass(seconds);
  expect(downloadFile).toHaveBeenCalledTimes(3);
  // Quiet repetitions leave the old failure in place, so no loader appears.
  expect(shown).toBeNull();
  await connect(false);
  await connect(true);
  // An outage may have cut off the hanging download, so a new one starts without waiting for it,
  // this time with a loader.
  expect(downloadFile).toHaveBeenCalledTimes(4);
  expect(shown).toBeUndefined();
  // Resolves both open downloads. The hook releases the file of the outdated third one and shows
  // that of the fourth.
  await act(async () => finish());
  expect(shown).toBe('file:a');
  await open();
  jest.useRealTimers();
});

test('a document that iPhones interrupt in the background comes on return', async () => {
  // Simulates leaving the app and returning to it: the state is replaced first, because listeners
  // read it during the event.
  const show = (state: DocumentVisibilityState) =>
    act(async () => {
      jest.spyOn(document, 'visibilityState', 'get').mockReturnValue(state);
      document.dispatchEvent(new Event('visibilitychange'));
    });
  let interrupt = () => {};
  const interrupted = new Promise<never>((_, reject) => {
    interrupt = () => reject(new Error('The network connection was lost.'));
  });
  jest.mocked(downloadFile).mockReturnValueOnce(interrupted);
  jest.mocked(downloadFile).mockResolvedValueOnce({ uri: 'file:a', release });
  await open('a');
  await show('hidden');
  await act(async () => interrupt());
  // The failure came while the app was hidden. It is held back, so the screen still loads instead
  // of showing an error.
  expect(shown).toBeUndefined();
  await show('visible');
  expect(shown).toBe('file:a');
  await open();
});

test('a file is released when its screen closes, even if it arrives later', async () => {
  // Each file gets its url as its address, which tells "a" and "b" apart.
  jest.mocked(downloadFile).mockImplementation(async (uri) => ({ uri, release }));
  await open('a');
  await open('b');
  expect(shown).toBe('b');
  // The file of "a" is released when that of "b" takes its place.
  expect(release).toHaveBeenCalledTimes(1);
  await open();
  expect(release).toHaveBeenCalledTimes(2);

  let finish = () => {};
  jest.mocked(downloadFile).mockReturnValue(
    new Promise((resolve) => {
      finish = () => resolve({ uri: 'c', release });
    }),
  );
  await open('c');
  expect(shown).toBeUndefined();
  // Closes the document before its file is there. The late file is never shown, but still has to
  // be released, which makes three.
  await open();
  await act(async () => finish());
  expect(release).toHaveBeenCalledTimes(3);
});
