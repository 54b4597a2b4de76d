import { Text } from 'react-native';
import { openScreen } from '@/components/openScreen';
import { Guard } from './Guard';

beforeEach(() => {
  jest.spyOn(console, 'error').mockImplementation(() => {});
});

test('what fails to be drawn leaves its neighbours alone, and Retry asks for it again', async () => {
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
  answer = { name: 'store' };
  await press('guardRetryBtn');
  expect(text()).toBe('STOREneighbour');
  expect(actions).toMatchObject([{ type: 'FORGET_ANSWERS' }, { type: 'ASK' }]);
});

test('what still fails without answers is tried once more without choices', async () => {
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
