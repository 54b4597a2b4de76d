import { Text } from 'react-native';
import { openScreen } from '@/components/openScreen';
import { Guard } from './Guard';

test('what fails to be drawn leaves its neighbours alone, and Retry asks for it again', async () => {
  jest.spyOn(console, 'error').mockImplementation(() => {});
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
