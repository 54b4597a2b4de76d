/*
 * Runs the rating slice in a configured store with the network client mocked. The tests cover what
 * a submitted rating or skip leaves in the state, how a failed look-up differs from an empty one,
 * and when a skip is sent at all. Each case makes a new store, dispatches, and lets a timer pass
 * before it looks at the result.
 */
import { getStore, provideStore } from '@/core/store';
import { apiClient } from '@/network/apiClient';
import { configureStore } from '@/state/store';
import { rating } from '.';
import { fetchAppRatingSubmitStatus, type RatingRecord, submitAppRatingDetails } from './state';

jest.mock('@/network/apiClient', () => ({ apiClient: jest.fn() }));

const RATED: RatingRecord = {
  employeeCode: '10014',
  rating: 5,
  feedback: '',
  isFeedBackSkipped: false,
};
const SKIPPED: RatingRecord = { ...RATED, rating: null, isFeedBackSkipped: true };

test.each([
  ['rating', 'taken', RATED, true],
  ['rating', 'not taken', RATED, false],
  ['skip', 'taken', SKIPPED, true],
  ['skip', 'not taken', SKIPPED, false],
])('a %s that is %s', async (_, __, record, isTaken) => {
  // This answer serves every call. A skip makes a look-up first, and as the answer holds no
  // rating, the skip itself is sent next and gets the same answer.
  jest.mocked(apiClient).mockResolvedValue({ success: isTaken });
  provideStore(() => configureStore([rating]).store);
  getStore().dispatch(submitAppRatingDetails(record));
  // Checked before anything is awaited, so the loader has to be set during the dispatch itself.
  expect(getStore().getState().appRating.isAppRatingSubmitLoading).toBe(true);
  await new Promise((resolve) => setTimeout(resolve));

  expect(getStore().getState().appRating).toMatchObject({
    isAppRatingSubmitLoading: false,
    // Whoever has answered is not asked again.
    appRatingReports: isTaken
      ? { rating: record.rating, isFeedbackSkipped: record.isFeedBackSkipped }
      : null,
  });
});

const known = () => getStore().getState().appRating.appRatingReports;
/**
 * A timer fires only after the promise callbacks already queued have run, which lets the mocked
 * requests finish.
 */
const settle = () => new Promise((resolve) => setTimeout(resolve));

test('a failed look-up tells nothing of a rating, an empty one that there is none', async () => {
  provideStore(() => configureStore([rating]).store);
  jest.mocked(apiClient).mockRejectedValueOnce({ error_code: 500 });
  getStore().dispatch(fetchAppRatingSubmitStatus('10014'));
  await settle();
  // Null is also the state before any answer, and RatingPrompt does nothing on it. The empty
  // object expected below would make it open the rating screen.
  expect(known()).toBeNull();
  jest.mocked(apiClient).mockResolvedValueOnce('');
  getStore().dispatch(fetchAppRatingSubmitStatus('10014'));
  await settle();
  expect(known()).toEqual({});
});

// The number is the count of network calls, look-up included. Stars found or a failed look-up end
// it at 1; a null rating lets the skip follow, which makes 2.
test.each([
  ['stars', async () => ({ rating: 5 }), 1],
  ['a failed look-up', () => Promise.reject({ error_code: 500 }), 1],
  ['nothing', async () => ({ rating: null }), 2],
])('a skip after %s', async (_, answer, calls) => {
  provideStore(() => configureStore([rating]).store);
  // The reset drops calls and answers left by earlier tests, which would spoil the count. Only the
  // look-up gets a prepared answer.
  jest.mocked(apiClient).mockReset().mockImplementationOnce(answer);
  getStore().dispatch(submitAppRatingDetails(SKIPPED));
  await settle();
  expect(apiClient).toHaveBeenCalledTimes(calls);
});
