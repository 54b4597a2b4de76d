import { ShowToastMessage } from '@/components/messages/toast';
import { getStore, provideStore } from '@/core/store';
import { apiClient } from '@/network/apiClient';
import { configureStore } from '@/state/store';
import { rating } from '.';
import { type RatingRecord, submitAppRatingDetails } from './state';

jest.mock('@/network/apiClient', () => ({ apiClient: jest.fn() }));
jest.mock('@/components/messages/toast', () => ({ ShowToastMessage: jest.fn() }));

const RATED: RatingRecord = {
  employeeCode: '10014',
  rating: 5,
  feedback: '',
  isFeedBackSkipped: false,
};
const SKIPPED: RatingRecord = { ...RATED, rating: null, isFeedBackSkipped: true };
const THANKS = 'Your feedback is submitted successfully!';
const SORRY = 'We are facing some issues while processing request';

test.each([
  ['rating', 'taken', RATED, true, THANKS],
  ['rating', 'not taken', RATED, false, SORRY],
  ['skip', 'taken', SKIPPED, true, undefined],
  ['skip', 'not taken', SKIPPED, false, undefined],
])('a %s that is %s', async (_, __, record, isTaken, toast) => {
  jest.mocked(apiClient).mockResolvedValue({ success: isTaken });
  jest.mocked(ShowToastMessage).mockClear();
  provideStore(() => configureStore([rating]).store);
  getStore().dispatch(submitAppRatingDetails(record));
  expect(getStore().getState().appRating.isAppRatingSubmitLoading).toBe(true);
  await new Promise((resolve) => setTimeout(resolve));

  expect(jest.mocked(ShowToastMessage).mock.calls).toEqual(toast ? [[toast]] : []);
  expect(getStore().getState().appRating).toMatchObject({
    isAppRatingSubmitLoading: false,
    // Whoever has answered is not asked again.
    appRatingReports: isTaken
      ? { rating: record.rating, isFeedbackSkipped: record.isFeedBackSkipped }
      : null,
  });
});
