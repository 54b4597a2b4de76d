import { createElement } from 'react';
import { act, render, fireEvent } from '@testing-library/react-native';

const wait = (time: number) => act(() => new Promise<void>((done) => setTimeout(done, time)));

test('starts', async () => {
  console.log('start', Date.now() % 1e6);
  require('@/platform/secureStore').openStore();
  const { App } = require('@/shell/App');
  console.log('loaded', Date.now() % 1e6);
  const app = render(createElement(App));
  await wait(1000);
  app.debug();
});
