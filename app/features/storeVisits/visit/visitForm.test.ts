import { provideStore } from '@/core/store';
import { configureStore } from '@/state/store';
import { findBegunOffline, openEarlyForm } from './visitForm';

jest.mock('@/platform/secureStore', () => jest.requireActual('@/platform/secureStore.memory'));

afterEach(() => {
  jest.restoreAllMocks();
});

test('people come back to a visit that was begun offline before midnight, but not the next evening', () => {
  const { store: appStore } = configureStore([]);
  provideStore(() => appStore);
  const store = { storeId: 'KRV64030' };
  const begunAt = new Date('2026-12-31T23:50:00').getTime();
  const clock = jest.spyOn(Date, 'now').mockReturnValue(begunAt);
  openEarlyForm(store).set('begunAt', begunAt);
  clock.mockReturnValue(new Date('2027-01-01T00:10:00').getTime());
  expect(findBegunOffline(store)).toBe(begunAt);
  clock.mockReturnValue(new Date('2027-01-01T20:00:00').getTime());
  expect(findBegunOffline(store)).toBeUndefined();
});
