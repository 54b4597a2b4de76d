/*
 * Checks with a simulated clock that `useAutoResume` waits for the end of a switch-off, even one
 * longer than a single timer can last.
 */
import { openScreen } from '@/components/openScreen';
import { useAutoResume } from './useAutoResume';

const DAY = 24 * 3600 * 1000;

const Home = () => {
  useAutoResume();
  return null;
};

test.each([1, 40])(
  'channels that are off for %i days come back when these are over',
  async (days) => {
    // Comes before `Date.now()` below, so that the end and the timers share one clock.
    jest.useFakeTimers();
    const homeState = {
      userType: 'GDM',
      storeId: 'KRV71019',
      switchOffEnd: Date.now() + days * DAY,
    };
    const { actions } = await openScreen(Home, { state: { homeState } });
    await jest.advanceTimersByTimeAsync(days * DAY);
    expect(actions).toEqual([]);
    // Covers the hook's grace period of 1.5 seconds.
    await jest.advanceTimersByTimeAsync(5000);
    expect(actions).toEqual([expect.objectContaining({ type: 'AUTO_RESUME_ACTION' })]);
  },
);
