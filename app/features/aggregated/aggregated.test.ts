/*
 * Runs the actions for the aggregated figures through a configured store, with the network client
 * replaced by a mock. A test dispatches actions, lets the mocked answers arrive, and then looks at
 * the calls or at the state. The first test covers the address of each request, the second what a
 * failed answer leaves in the state, and the last which store the figures are for.
 */
import { type AppState, getStore, provideStore } from '@/core/store';
import { signUpSlice } from '@/features/signIn/state';
import { storeBeat } from '@/features/storeVisits/state';
import { apiClient } from '@/network/apiClient';
import { homeSlice, setAggregateSelectedStoreData, setStoreBeatScreen } from '@/state/employee';
import { configureStore } from '@/state/store';
import { fetchAggregatorSalesData, fetchScoreCardData } from '@/state/year';
import { aggregated } from '.';
import * as state from './state';

jest.mock('@/network/apiClient', () => ({ apiClient: jest.fn() }));

const server = jest.mocked(apiClient);
/**
 * Resolves in a later timer task, after the promise callbacks already queued, so that a mocked
 * answer has reached the state by then.
 */
const settle = () => new Promise((resolve) => setTimeout(resolve));

const STORE = { storeId: 'KRV66120' };
const EMPLOYEE = { empId: '10020' };

beforeEach(() => {
  // Clears the recorded calls, which are counted below, but not the mocked answers. A test that
  // asks the server therefore sets its own answer first.
  jest.clearAllMocks();
  // The factory configures a new store, so that selections and figures of one test do not reach
  // the next.
  provideStore(
    () => configureStore([{ slices: [signUpSlice, homeSlice, storeBeat] }, aggregated]).store,
  );
});

// Each row has the path for a store, the path for an employee, and the action creator that must
// choose between them by the data it gets.
test.each([
  ['l1/sales', 'l1/emp/sales', state.fetchSalesDetailsCardData],
  ['l1/sales/bpo', 'l1/emp/sales/bpo', state.fetchBPODetails],
  ['l1/sales/source', 'l1/emp/sales/source', state.fetchBySourceDetails],
  ['l1/sales/channel', 'l1/emp/sales/channel', state.fetchByChannelDetails],
  ['l1/sales/awo', 'l1/emp/sales/awo', state.fetchAWODetails],
  ['l2/sales/bpo/channel', 'l2/emp/sales/bpo/channel', state.fetchBPOChannelDetails],
  ['l2/sales/weekly/trend', 'l2/emp/sales/weekly/trend', state.fetchSalesWeeklytrend],
  ['l2/sales/bpo/weekly/trend', 'l2/emp/sales/bpo/weekly/trend', state.fetchBPOWeeklytrend],
  ['l1/delivery/weekly/store', 'l1/delivery/weekly/employee', state.fetchAggregateDeliveryData],
  ['l1/sgTsg/store', 'l1/sgTsg/employee', state.fetchSgTsgDetailsCardData],
  ['l1/sgTsg/weekly/store', 'l1/sgTsg/weekly/employee', state.fetchSgTsgChartDetails],
  ['l1/concerns/store', 'l1/concerns/employee', state.fetchAggregateConcernData],
  ['l1/concerns/food/store', 'l1/concerns/food/employee', state.fetchAggregatedFoodExperianceData],
  [
    'l1/concerns/postOrder/store',
    'l1/concerns/postOrder/employee',
    state.fetchAggregatedPreExperianceData,
  ],
  ['l1/cancellations/store', 'l1/cancellations/employee', state.fetchCancellationData],
  [
    'l1/cancellations/bySource/store',
    'l1/cancellations/bySource/employee',
    state.fetchBySourceData,
  ],
  [
    'l1/cancellations/weekly/store',
    'l1/cancellations/weekly/employee',
    state.fetchWeeklyTrendsData,
  ],
  [
    'l1/cancellations/byReason/store',
    'l1/cancellations/byReason/employee',
    state.fetchTopAllReasonsData,
  ],
  ['l0/scorecard/store', 'l0/scorecard/employee', fetchScoreCardData],
  ['totalSales', 'emp/totalSales', fetchAggregatorSalesData],
])('%s is for a store, and %s for an employee', async (ofStore, ofEmployee, fetch) => {
  server.mockResolvedValue({});
  // Index 0 is the store and 1 the employee. The index picks the expected path, and index + 1 is
  // the number of calls made so far.
  for (const [index, data] of [STORE, EMPLOYEE].entries()) {
    const action = fetch(data);
    expect(action.requestParams).toMatchObject({
      method: 'POST',
      url: `/v1/aggregated/${index ? ofEmployee : ofStore}`,
      data,
    });
    getStore().dispatch(action);
    await settle();
    expect(server).toHaveBeenCalledTimes(index + 1);
  }
});

const held = (slice: keyof AppState) => getStore().getState()[slice] as unknown as object;

test("a failure clears a section, but not the discounts and the home's figures", async () => {
  const figures = { details: { label: 'Figures' } };
  // Asks for one section that is cleared on failure and two that keep their figures, then waits
  // for all three answers.
  const ask = async () => {
    for (const fetch of [
      state.fetchSalesDetailsCardData,
      state.fetchSgTsgDetailsCardData,
      fetchAggregatorSalesData,
    ]) {
      getStore().dispatch(fetch(STORE));
    }
    await settle();
  };
  // Figures have to be held first; otherwise a cleared section would look the same as one that was
  // never filled.
  server.mockResolvedValue(figures);
  await ask();
  // The failure comes as a resolved answer with error fields, not as a rejected promise.
  const error = { error: 'Not tagged', error_code: 1044 };
  server.mockResolvedValue(error);
  await ask();
  expect(held('aggregatedSalesDetailsState')).toMatchObject({
    aggreagteSalesData: {},
    aggregateSalesError: error,
    aggregateSalesLoader: false,
  });
  expect(held('aggregatedSgTsgDetailsState')).toMatchObject({ aggreagteSgTsgData: figures });
  expect(held('aggregatedSalesState')).toMatchObject({
    aggregatedSalesData: figures,
    aggregatedSalesError: error,
  });
});

test('the visited store takes precedence over the selected one', () => {
  const store = () => state.getAggregateStore(getStore().getState());
  expect(store()).toBe('All Stores');
  getStore().dispatch(setAggregateSelectedStoreData('KRV66300'));
  expect(store()).toBe('KRV66300');
  // Choosing a store for the visit has no effect by itself: the selected store still counts until
  // the screens are marked as opened from the visit.
  getStore().dispatch({ type: 'SET_SELECTED_BEAT_STORE', payload: 'KRV66120' });
  expect(store()).toBe('KRV66300');
  getStore().dispatch(setStoreBeatScreen('Store Beat'));
  expect(store()).toBe('KRV66120');
});
