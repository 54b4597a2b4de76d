import { act } from 'react';
import { AppRegistry } from 'react-native';
import { createStore } from 'redux';
import { type AppStore, provideStore } from '@/core/store';
import { exitApp } from '@/platform/hardwareBack';
import { isCompromised } from '@/platform/integrity';
import { App } from './App';

jest.mock('@/platform/hardwareBack');
jest.mock('@/platform/integrity');
jest.mock('@/platform/firstStart', () => ({ isFirstStart: () => false }));
jest.mock('@/components/messages/fetchNotices', () => ({ fetchNotices: () => {} }));
jest.mock('@/components/LostNotice', () => ({ LostNotice: () => null }));
jest.mock('@/features/splash/Splashscreen', () => ({ Splashscreen: () => null }));
jest.mock('./AppNavigator', () => ({ AppNavigator: () => 'The app' }));
jest.mock('./store', () => ({ whenRestored: async () => {} }));

const open = async (compromised: boolean) => {
  jest.mocked(isCompromised).mockResolvedValue(compromised);
  provideStore(() => createStore(() => ({})) as unknown as AppStore);
  AppRegistry.registerComponent('test', () => App);
  const rootTag = document.body.appendChild(document.createElement('div'));
  await act(async () => AppRegistry.runApplication('test', { rootTag }));
};

test('the app does not open on a rooted phone', async () => {
  await open(false);
  expect(document.body.textContent).toBe('The app');

  document.body.textContent = '';
  await open(true);
  expect(document.body.textContent).toContain('rooted or jailbroken');
  expect(document.body.textContent).not.toContain('The app');
  const buttons = document.querySelectorAll<HTMLElement>('[role=button]');
  expect(buttons).toHaveLength(1);
  await act(async () => buttons[0].click());
  expect(exitApp).toHaveBeenCalled();
  expect(document.querySelector('[role=alertdialog]')).not.toBeNull();
});
