import { applyMiddleware, createStore } from 'redux';
import createSagaMiddleware from 'redux-saga';
import { callServer, isSessionOver } from '@/network/restService';
import { recordError } from '@/platform/crashReports';
import {
  IGNORE,
  NO_REQUESTS,
  type RequestFields,
  type RequestLog,
  requestFields,
  requireKnown,
} from './requests';
import { serveRequests } from './requestWorkers';
import { defineSlice } from './slice';

jest.mock('@/network/restService', () => ({ callServer: jest.fn(), isSessionOver: jest.fn() }));
jest.mock('@/platform/crashReports', () => ({ recordError: jest.fn() }));

interface Answers {
  itemsData: { id: number }[] | { content: { id: number }[] };
  savedResult: object;
  pageData: { content?: { id: number }[] };
}
interface State extends RequestFields<Answers>, RequestLog {
  list: { id: number }[];
  more: boolean;
}

const slice = defineSlice<State>({
  name: 'sampleState',
  initial: {
    ...requestFields<Answers>({ itemsData: [], savedResult: {}, pageData: {} }),
    ...NO_REQUESTS,
    list: [],
    more: false,
  },
  requests: [
    {
      type: ['ITEMS', 'ITEMS_EMPLOYEE'],
      data: 'itemsData',
      pick: (answer, { store }) => (answer.store && answer.store !== store ? IGNORE : answer),
    },
    { type: 'SAVE', data: 'savedResult', fresh: true, outdates: ['pageData'] },
    {
      type: 'PAGE',
      data: 'pageData',
      pages: { list: 'list', more: 'more', entries: 'content', id: 'id' },
    },
  ],
});

/** Answers the calls one by one, in the order that a test chooses. */
const start = () => {
  const calls: { resolve: (answer: unknown) => void; reject: (error: unknown) => void }[] = [];
  jest
    .mocked(callServer)
    .mockImplementation(() => new Promise((resolve, reject) => calls.push({ resolve, reject })));
  const runner = createSagaMiddleware();
  const store = createStore(
    (all: { sampleState: State } | undefined, action: { type: string }) => ({
      sampleState: slice.reducer(all?.sampleState, action),
    }),
    applyMiddleware(runner),
  );
  runner.run(serveRequests([slice]));
  const settle = async (then: () => void) => {
    then();
    await new Promise((resolve) => setTimeout(resolve));
    return store.getState().sampleState;
  };
  return { dispatch: store.dispatch, calls, settle, state: () => store.getState().sampleState };
};

const ERROR = { error: 'No', error_code: 7 };

test('a request that no slice declares says so, because its loader would never end', () => {
  expect(() => requireKnown({ type: 'SAVE' })).not.toThrow();
  expect(() => requireKnown({ type: 'SAFE' })).toThrow('No slice declares the request SAFE');
});

test('no slice takes the requests of another one', () => {
  const other = { ...slice, name: 'otherState' };
  expect(() => serveRequests([slice, other])).toThrow('otherState declares ITEMS');
});

test('a request is busy, then keeps its answer and clears the last error', async () => {
  const { dispatch, calls, settle, state } = start();
  dispatch({ type: 'ITEMS' });
  expect(state().itemsLoader).toBe(true);
  expect(await settle(() => calls[0].reject(ERROR))).toMatchObject({
    itemsLoader: false,
    itemsError: ERROR,
  });
  dispatch({ type: 'ITEMS_EMPLOYEE' });
  expect(await settle(() => calls[1].resolve([{ id: 1 }]))).toMatchObject({
    itemsLoader: false,
    itemsError: {},
    itemsData: [{ id: 1 }],
  });
  // What is emptied by a failure is unknown again.
  dispatch({ type: 'ITEMS' });
  const { itemsData, answeredFor } = await settle(() => calls[2].reject(ERROR));
  expect([itemsData, answeredFor.itemsData]).toEqual([[], undefined]);
});

test('the newest request wins, whichever answers last', async () => {
  const { dispatch, calls, settle } = start();
  dispatch({ type: 'ITEMS' });
  dispatch({ type: 'ITEMS' });
  const { itemsLoader, itemsData } = await settle(() => calls[0].resolve([{ id: 1 }]));
  expect([itemsLoader, itemsData]).toEqual([true, []]);
  expect(await settle(() => calls[1].resolve([{ id: 2 }]))).toMatchObject({
    itemsLoader: false,
    itemsData: [{ id: 2 }],
  });
});

test('a read that a newer one replaces is aborted, but no write', async () => {
  const { dispatch } = start();
  jest.mocked(callServer).mockClear();
  const read = { type: 'PAGE', requestParams: { isRead: true } };
  dispatch(read);
  dispatch({ ...read, pages: [read, read] });
  dispatch(read);
  for (const _ of [1, 2]) dispatch({ type: 'SAVE', requestParams: {} });
  const signals = jest.mocked(callServer).mock.calls.map(([one]) => one.requestParams.signal);
  expect(signals.map((signal) => signal?.aborted)).toEqual([
    ...[true, true, true, false],
    ...[undefined, undefined],
  ]);
});

test('an empty answer and one that is not for this request change no data', async () => {
  const { dispatch, calls, settle } = start();
  dispatch({ type: 'ITEMS', store: 'A' });
  await settle(() => calls[0].resolve([{ id: 1 }]));
  for (const answer of ['', { store: 'B' }]) {
    dispatch({ type: 'ITEMS', store: 'A' });
    expect(await settle(() => calls.at(-1)?.resolve(answer))).toMatchObject({
      itemsLoader: false,
      itemsData: [{ id: 1 }],
    });
  }
});

test('an error lasts until an answer, even an empty one, or a request about something else', async () => {
  const { dispatch, calls, settle, state } = start();
  const fail = () => {
    dispatch({ type: 'ITEMS', of: 'A' });
    return settle(() => calls.at(-1)?.reject(ERROR));
  };
  await fail();
  dispatch({ type: 'ITEMS', of: 'A' });
  expect(state().itemsError).toEqual(ERROR);
  expect((await settle(() => calls.at(-1)?.resolve(''))).itemsError).toEqual({});

  await fail();
  dispatch({ type: 'ITEMS', of: 'B' });
  expect(state().itemsError).toEqual({});
});

test('a request with `fresh` clears the last result', async () => {
  const { dispatch, calls, settle, state } = start();
  dispatch({ type: 'SAVE' });
  await settle(() => calls[0].resolve({ id: 1 }));
  dispatch({ type: 'SAVE' });
  expect(state().savedResult).toEqual({});
});

test('pages are joined without duplicates, and a failed page does not remove the others', async () => {
  const { dispatch, calls, settle, state } = start();
  dispatch({ type: 'PAGE' });
  dispatch({ type: 'PAGE', isSilent: true });
  expect(calls).toHaveLength(1);
  await settle(() =>
    calls[0].resolve({ content: [{ id: 1 }, null, {}, { id: 2 }], totalPages: null }),
  );
  expect(state().answeredFor.pageData?.hasMore).toBe(true);
  dispatch({ type: 'PAGE', isSilent: true });
  expect(state()).toMatchObject({ more: true, pageLoader: false });
  const numbers = { number: '1', totalPages: 3 };
  await settle(() => calls[1].resolve({ content: [{ id: 2 }, {}, { id: 3 }], ...numbers }));
  expect(state().answeredFor.pageData?.hasMore).toBe(true);
  dispatch({ type: 'PAGE', isSilent: true });
  const { list, more, pageData } = await settle(() => calls[2].reject(ERROR));
  expect([list, more]).toEqual([[{ id: 1 }, {}, { id: 2 }, {}, { id: 3 }], false]);
  expect(pageData).toEqual({ content: [{ id: 2 }, {}, { id: 3 }], ...numbers });
  dispatch({ type: 'PAGE' });
  expect(state().list).toEqual([]);
});

test('a quiet refresh shows no loader, and its failure changes nothing', async () => {
  const { dispatch, calls, settle, state } = start();
  dispatch({ type: 'ITEMS', of: 'A' });
  await settle(() => calls[0].resolve([{ id: 1 }]));
  const before = state();
  dispatch({ type: 'ITEMS', isSilent: true });
  expect(await settle(() => calls[1].reject(ERROR))).toBe(before);
  dispatch({ type: 'ITEMS', isSilent: true });
  const { itemsData, answeredFor } = await settle(() => calls[2].resolve([{ id: 2 }]));
  expect([itemsData, answeredFor.itemsData?.of]).toEqual([[{ id: 2 }], 'A']);
});

test('a background refresh ends the loader of the request that it replaces', async () => {
  const { dispatch, calls, settle } = start();
  dispatch({ type: 'ITEMS' });
  dispatch({ type: 'ITEMS', isSilent: true });
  expect(await settle(() => calls[1].reject(ERROR))).toMatchObject({
    itemsLoader: false,
    itemsError: ERROR,
  });
});

test('each sender learns the outcome, even if others have sent the same request meanwhile', async () => {
  const { dispatch, calls, settle } = start();
  const heard: unknown[] = [];
  const send = (name: string) =>
    dispatch({
      type: 'SAVE',
      onDone: (answer: unknown) => heard.push([name, 'done', answer]),
      onRefused: (error: unknown) => heard.push([name, 'refused', error]),
      onEnd: () => heard.push(name),
    });
  send('first');
  send('second');
  await settle(() => calls[1].resolve({ id: 1, message: null }));
  await settle(() => calls[0].reject(ERROR));
  const done = ['second', 'done', { id: 1 }];
  expect(heard).toEqual(['second', done, 'first', ['first', 'refused', ERROR]]);
});

test('an error in a callback ends no other request', async () => {
  const { dispatch, calls, settle } = start();
  const log = jest.spyOn(console, 'error').mockImplementation();
  const onDone = () => {
    throw new Error('No such screen');
  };
  dispatch({ type: 'SAVE', onDone });
  dispatch({ type: 'ITEMS' });
  await settle(() => calls[0].resolve({ id: 1 }));
  expect(log).toHaveBeenCalled();
  expect(recordError).toHaveBeenLastCalledWith(expect.any(Error), 'SAVE');
  log.mockRestore();
  const { itemsData } = await settle(() => calls[1].resolve([{ id: 2 }]));
  expect(itemsData).toEqual([{ id: 2 }]);
});

test('a fault of the app is reported without what people have typed, and a refusal is none', async () => {
  const { dispatch, calls, settle } = start();
  const crashes = jest.mocked(recordError);
  crashes.mockClear();
  dispatch({ type: 'ITEMS' });
  await settle(() => calls[0].reject(ERROR));
  expect(crashes).not.toHaveBeenCalled();
  dispatch({ type: 'ITEMS' });
  await settle(() => calls[1].reject(new RangeError('No time: "call Meera\n at 5:30"')));
  const [[{ message, stack }, where]] = crashes.mock.calls;
  expect([message, where]).toEqual(['RangeError', 'ITEMS']);
  expect(stack).toMatch(/^RangeError\n +at .*requests.test.ts:\d+:\d+/);
  expect(stack).not.toMatch(/Meera|at 5:30/);
});

test('a request whose session has ended stores nothing', async () => {
  const { dispatch, calls, settle } = start();
  jest.mocked(isSessionOver).mockReturnValueOnce(true);
  dispatch({ type: 'ITEMS' });
  expect(await settle(() => calls[0].reject(ERROR))).toMatchObject({
    itemsLoader: false,
    itemsError: {},
  });
});

test('a restart brings back neither busy marks nor errors nor one-time results', () => {
  expect([...slice.transient].sort()).toEqual([
    'askedFor',
    'itemsError',
    'itemsLoader',
    'more',
    'pageError',
    'pageLoader',
    'savedError',
    'savedLoader',
    'savedResult',
  ]);
});
