import { act, useState } from 'react';
import { Text } from 'react-native';
import { openScreen } from '@/components/openScreen';
import { provideTapShield } from '@/core/doubleTaps';
import type { AppAction } from '@/core/store';
import { callServer } from '@/network/restService';
import { setNetworkStatus } from '@/state/connectivity';
import { type RequestFields, requestFields } from '@/state/requests';
import { defineSlice } from '@/state/slice';
import { configureStore } from '@/state/store';
import { usePages, useRequest } from '@/state/useRequest';
import { Answer } from './Answer';
import { PagedList } from './PagedList';

jest.mock('@/network/restService', () => ({ callServer: jest.fn(), isSessionOver: () => false }));

interface Answers {
  shopData: { name?: string };
  saveResult: object;
  itemData: { content?: { id: string }[] };
}
declare module '@/core/store' {
  interface AppState {
    shopState: RequestFields<Answers> & { items: { id: string }[]; more: boolean };
  }
}
const slice = defineSlice({
  name: 'shopState',
  initial: {
    ...requestFields<Answers>({ shopData: {}, saveResult: {}, itemData: {} }),
    items: [] as { id: string }[],
    more: false,
  },
  requests: [
    { type: 'SHOP', data: 'shopData' },
    { type: 'SAVE', data: 'saveResult', fresh: true, outdates: ['shopData', 'itemData'] },
    {
      type: 'ITEMS',
      data: 'itemData',
      pages: { list: 'items', more: 'more', entries: 'content', id: 'id' },
    },
  ],
});

let calls: {
  action: { type: string };
  answer: (answer: unknown) => void;
  fail: (error?: object) => void;
}[];
const settle = (then: () => void) =>
  act(async () => {
    then();
    await new Promise((resolve) => setTimeout(resolve));
  });

const open = async (Screen: () => React.ReactElement, ...before: AppAction[]) => {
  calls = [];
  jest
    .mocked(callServer)
    .mockImplementation(
      (action) =>
        new Promise((answer, reject) =>
          calls.push({ action, answer, fail: (error = { error: 'Down' }) => reject(error) }),
        ) as never,
    );
  const { store } = configureStore([{ slices: [slice] }]);
  before.forEach(store.dispatch);
  return { ...(await openScreen(Screen, { store })), dispatch: store.dispatch };
};

let showShop: (id: string) => void;
let drawn = 0;
const Shop = () => {
  drawn += 1;
  const [id, setId] = useState('A');
  showShop = setId;
  const shop = useRequest('shopState', 'shopData', () => ({ type: 'SHOP', id }), [id]);
  return <Answer request={shop}>{({ name }) => <Text>{name}</Text>}</Answer>;
};

let reload: () => void;
let refresh: () => void;
const Form = () => {
  const shop = useRequest('shopState', 'shopData', () => ({ type: 'SHOP' }), []);
  ({ reload, refresh } = shop);
  return (
    <Answer request={shop} stays>
      {({ name }) => <Text>{name}</Text>}
    </Answer>
  );
};

test('an answer shows only for the store it is about, and a failed request can be repeated', async () => {
  const { text, find, press } = await open(Shop);
  expect(find('loader-component')).toBeTruthy();
  await settle(() => calls[0].answer({ name: 'Corner' }));
  expect(text()).toBe('Corner');

  await settle(() => showShop('B'));
  expect([text(), Boolean(find('loader-component'))]).toEqual(['', true]);
  await settle(() => calls[1].fail());
  expect(text()).not.toContain('Corner');
  await press('retryBtn');
  await settle(() => calls[2].answer({ name: 'Station' }));
  expect(text()).toBe('Station');
});

test('a form waits for its first answer, and stays while that is asked for anew', async () => {
  const old = { type: 'SHOP_SUCCESS', payload: { name: 'Old' }, of: '[]' };
  const { text, find } = await open(Form, old);
  expect([text(), Boolean(find('loader-component'))]).toEqual(['', true]);
  await settle(() => calls[0].answer({ name: 'Corner' }));
  await settle(reload);
  expect([calls.length, text()]).toEqual([2, 'Corner']);
});

test('a refresh never replaces what the screen above has asked for', async () => {
  const { dispatch } = await open(Form);
  await settle(() => calls[0].answer({ name: 'Corner' }));
  await settle(refresh);
  expect(calls).toHaveLength(2);
  await settle(() => dispatch({ type: 'SHOP', of: '["B"]' }));
  await settle(refresh);
  expect(calls).toHaveLength(3);
});

test('a loading flag that a screen does not show does not redraw it', async () => {
  const { dispatch } = await open(Shop);
  await settle(() => calls[0].answer({ name: 'Corner' }));
  drawn = 0;
  await settle(() => dispatch({ type: 'ITEMS' }));
  expect([calls.length, drawn]).toEqual([2, 0]);
});

test('stale answers are loaded again after a write, even if it was refused', async () => {
  const { text, find, dispatch } = await open(Shop);
  await settle(() => calls[0].answer({ name: 'Open' }));
  await settle(() => dispatch({ type: 'SAVE' }));
  // The connection failed.
  await settle(() => calls[1].fail({ code: 'ERR_NETWORK' }));
  expect([text(), calls.length]).toEqual(['Open', 2]);
  await settle(() => dispatch({ type: 'SAVE' }));
  await settle(() => calls[2].fail());
  expect([find('loader-component') !== undefined, calls[3].action.type]).toEqual([true, 'SHOP']);
  await settle(() => calls[3].answer({ name: 'Closed' }));
  expect([text(), calls.length]).toEqual(['Closed', 4]);
});

const listWith = (others: { id: string }[]) => () => {
  const items = usePages('shopState', 'items', (page) => page < 2 && { type: 'ITEMS', page }, []);
  return (
    <>
      <PagedList
        request={{ ...items, list: [...items.list, ...others] }}
        keyExtractor={({ id }) => id}
        renderItem={({ item }) => <Text>{item.id}</Text>}
      />
      <Text role="button" onPress={items.loadMore}>
        more
      </Text>
    </>
  );
};
const Items = listWith([]);

test('a failed list can be asked for again below rows from elsewhere', async () => {
  const { text, press } = await open(listWith([{ id: 'z' }]));
  await settle(() => calls[0].fail());
  await press('retryPageBtn');
  await settle(() => calls[1].answer({ content: [{ id: 'a' }] }));
  expect(text()).toBe('azmore');
});

test('a list grows page by page, as far as there are any', async () => {
  const { text, press } = await open(Items);
  await settle(() => calls[0].answer({ content: [{ id: 'a' }] }));
  await press('more');
  await settle(() => calls[1].answer({ content: [{ id: 'b' }] }));
  expect(text()).toBe('abmore');
  await press('more');
  expect(calls).toHaveLength(2);
});

test('taps are ignored when rows take the place of others, but not when a list grows', async () => {
  const ignoreTaps = jest.fn();
  provideTapShield({ ignoreTaps, ignoreSecondTap: jest.fn() });
  const { text, press, dispatch } = await open(Items);
  await settle(() => calls[0].answer({ content: [{ id: 'a' }, { id: 'b' }] }));
  expect(ignoreTaps).not.toHaveBeenCalled();
  const first = { type: 'ITEMS', page: 0, of: '[]', isSilent: true };
  await settle(() => dispatch({ ...first, pages: [first] }));
  await settle(() => calls[1].answer({ content: [{ id: 'b' }] }));
  expect(ignoreTaps).toHaveBeenCalledTimes(1);
  await press('more');
  await settle(() => calls[2].answer({ content: [{ id: 'c' }] }));
  expect(text()).toBe('bcmore');
  expect(ignoreTaps).toHaveBeenCalledTimes(1);
});

test('pages that failed offline are loaded once the phone is online', async () => {
  const { text, press, dispatch } = await open(Items);
  const failOffline = async () => {
    await settle(() => dispatch(setNetworkStatus(false)));
    await settle(() => calls.at(-1)?.fail());
    await settle(() => dispatch(setNetworkStatus(true)));
    return calls.at(-1)?.action;
  };
  expect(await failOffline()).toMatchObject({ page: 0 });
  await settle(() => calls[1].answer({ content: [{ id: 'a' }] }));
  await press('more');
  expect(await failOffline()).toMatchObject({ page: 1 });
  expect(text()).toContain('a');
  await settle(() => dispatch({ type: 'ITEMS', page: 0, of: '[]' }));
  expect(await failOffline()).toMatchObject({ page: 0 });
});
