import { figuresSlice } from '../figuresSlice';
import { asks } from './asks';
import type * as Year from './records';

export const fetchScoreCardData = asks('SCORE_CARDS_TOTAL_SALES');
export const fetchAggregatorSalesData = asks('AGGREGATED_TOTAL_SALES');
// These two know only stores. For an employee all their stores are sent.
export const fetchKeyStoreData = asks('AGGREGATED_KEY_FIGURE', { ending: '' });
export const fetchSummaryData = asks('AGGREGATED_MANAGER_SUMMARY', { ending: '' });

interface HomeFigures {
  scoreCardData: Year.ScoreCard;
  aggregatedSalesData: Year.TotalSales;
  keyFigureData: Year.KeyFigures;
  managerData: object;
}

declare module '@/core/store' {
  interface AppState {
    aggregatedSalesState: HomeFigures;
  }
}

const resultsOf = (loader: string, result: string) => ({
  loader: `${loader}_LOADER`,
  success: `${result}_SUCCESS`,
  failed: `${result}_FAILED`,
});

/** The monthly and yearly figures on the home screen. */
export const homeFigures = figuresSlice<HomeFigures>(
  'aggregatedSalesState',
  {
    scoreCardData: {
      type: fetchScoreCardData.types,
      results: resultsOf('SET_SCORE_CARDS', 'SET_SCORE_CARDS'),
    },
    aggregatedSalesData: {
      type: fetchAggregatorSalesData.types,
      results: resultsOf('FETCH_AGGREGATED_SALES', 'SET_AGGREGATED_SALE'),
    },
    keyFigureData: {
      type: fetchKeyStoreData.types,
      results: resultsOf('FETCH_AGGREGATED_KEY_FIGURE', 'SET_AGGREGATED_KEY_FIGURE'),
    },
    managerData: {
      type: fetchSummaryData.types,
      results: resultsOf('FETCH_MANAGER_SUMMARY', 'SET_MANAGER_SUMMARY'),
    },
  },
  // An empty answer or a failure keeps the old figures.
  { empty: undefined, failed: 'keep' },
);
