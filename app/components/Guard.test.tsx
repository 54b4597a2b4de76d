import { Text } from 'react-native';
import { openScreen } from '@/components/openScreen';
import { recordError } from '@/platform/crashReports';
import { Guard } from './Guard';

jest.mock('@/platform/crashReports', () => ({ recordError: jest.fn() }));

beforeEach(() => {
  jest.spyOn(console, 'error').mockImplementation(() => {});
});

test('a component that fails to render does not affect its neighbours, and Retry loads its data again', async () => {
  let answer = {} as { name: string };
  const Name = () => <Text>{answer.name.toUpperCase()}</Text>;
  const features = [{ atReturn: () => [{ type: 'ASK' }] }];
  const Screen = () => (
    <>
      <Guard>
        <Name />
      </Guard>
      <Text>neighbour</Text>
    </>
  );
  const { text, press, actions } = await openScreen(Screen, { features });
  expect(text()).toBe('Something went wrongRetryneighbour');
  expect(recordError).toHaveBeenCalledTimes(1);
  answer = { name: 'store' };
  await press('guardRetryBtn');
  expect(text()).toBe('STOREneighbour');
  expect(actions).toMatchObject([{ type: 'FORGET_ANSWERS' }, { type: 'ASK' }]);
});

test('if dropping the answers does not help, the filters are reset, too', async () => {
  const Filter = () => <Text>{(undefined as unknown as string).toUpperCase()}</Text>;
  const { text, press, actions } = await openScreen(() => (
    <Guard>
      <Filter />
    </Guard>
  ));
  await press('guardRetryBtn');
  expect(text()).toBe('Something went wrongRetry');
  expect(actions).toEqual([
    { type: 'FORGET_ANSWERS' },
    { type: 'FORGET_ANSWERS', andChoices: true },
  ]);
});
