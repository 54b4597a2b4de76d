import { AppConstants } from '@/core/constants';
import { SalesDetailsScreen } from '@/core/constants/shared';
import { getStoreID } from '@/core/session';
import { type AppAction, type AppState, getStore } from '@/core/store';
import { getText } from '@/core/texts';
import { getStoresCombinedArray } from '@/core/utils/dashboard';
import { getDefaultDate, getStoreClock, NO_DATE_PICKED } from '@/core/utils/dates';
import { setAggregateSelectedStoreData, setDefaultSelectedStoreData } from '@/state/employee';
import type * as Sales from '../records';
import {
  pickPlaces,
  type SalesFilterState,
  type Section,
  selectedKPIScreen,
  setDateSelectedOption,
  setDefaultDate,
  setSelectedCircleForState,
  setSelectedCityForState,
  setSelectedRegionForState,
  setSelectedStoreForState,
} from './filterState';
import { getChosenStore } from './queries';

// Location

/** An entry of any level. */
export type Place = Sales.Region & Sales.Circle & Sales.City & Sales.StoreEntry;

/** The levels of the location filter from the top, each with its "All" entry. */
const ALL = {
  Region: { region: getText('allRegions') },
  Circles: { circle: getText('allCircles') },
  City: { city: getText('allCities') },
  stores: { storeId: AppConstants.ALLSTORES },
} satisfies Record<string, Place>;

export type Level = keyof typeof ALL;

/** The entries of each level, filtered by the levels above. "All" comes first. */
export const getPlaces = ({
  regionData,
  selectedRegion,
  selectedCircle,
  selectedCity,
}: Pick<
  SalesFilterState,
  'regionData' | 'selectedRegion' | 'selectedCircle' | 'selectedCity'
>): Record<Level, Place[]> => {
  const below = (level: Level, above: Place[], name: keyof Place, chosen: string | null) => {
    const parents = chosen ? above.filter((place) => place[name] === chosen) : above;
    return getStoresCombinedArray(level, parents, ALL[level]) as Place[];
  };
  const Region: Place[] = [ALL.Region, ...regionData];
  const Circles = below('Circles', Region, 'region', selectedRegion);
  const City = below('City', Circles, 'circle', selectedCircle);
  return { Region, Circles, City, stores: below('stores', City, 'city', selectedCity) };
};

const choosers = [
  ['Region', setSelectedRegionForState],
  ['Circles', setSelectedCircleForState],
  ['City', setSelectedCityForState],
] as const;

/** Selects a place by name, or all places of the level. Resets the levels below. */
export const choosePlace = (level: Exclude<Level, 'stores'>, name?: string): AppAction[] => [
  ...choosers
    .slice(choosers.findIndex(([each]) => each === level))
    .map(([each, choose]) => choose(each === level ? name : undefined)),
  setSelectedStoreForState(),
];

/** Opens the location filter with the applied values. Drops changes that weren't applied. */
export const startPicking = (state: AppState): AppAction => {
  const store = getChosenStore(state);
  const { SalesDetailsFilter, byStoreFilters } = state.SalesDetailsFilterState;
  if (store) return pickPlaces(store === AppConstants.ALLSTORES ? {} : { selectedStore: [store] });
  return pickPlaces((SalesDetailsFilter.allStoreApplied && byStoreFilters.picked) || {});
};

// Day

type Dates = Pick<SalesFilterState, 'dateFilter' | 'dateList' | 'defaultDate'>;

/** Whether the selected day is still the current business day, or was selected by people. */
export const isDayPut = ({ dateFilter, defaultDate }: Omit<Dates, 'dateList'>) =>
  defaultDate ? defaultDate === getDefaultDate() : dateFilter.selectedDate !== NO_DATE_PICKED;

/**
 * Selects the current business day and its time slots, unless people have selected a day. Call it
 * when a dashboard opens and when one of these fields changes.
 */
export const putBusinessDay = ({ dateFilter, dateList, defaultDate }: Dates): AppAction[] => {
  const today = getDefaultDate();
  const isPicked = dateFilter.selectedDate !== NO_DATE_PICKED;
  const slots = dateList.timeSlots?.[today];
  // The day that was selected automatically may have ended.
  if (isPicked && isDayPut({ dateFilter, defaultDate })) return [];
  return [
    ...(defaultDate === today ? [] : [setDefaultDate(today)]),
    ...(slots || isPicked ? [setDateSelectedOption(slots ? today : NO_DATE_PICKED, slots)] : []),
  ];
};

/** Selects a day. The current one changes automatically when the business day ends. */
export const pickDay = (day: string, slots?: Sales.TimeSlot[]): AppAction[] => [
  setDateSelectedOption(day, slots),
  setDefaultDate(day === getDefaultDate() ? day : undefined),
];

/** The day at work: it ends in the night, when the stores have closed. */
const getWorkday = (moment: number) =>
  getStoreClock(moment)
    .subtract(AppConstants.BUSINESS_END_TIME + 1, 'hour')
    .format('YYYY-MM-DD');

/** Who looked at an earlier day yesterday expects today's figures this morning. */
export const dropOldDay = (): AppAction[] => {
  const { pickedAt } = getStore().getState().SalesDetailsFilterState;
  return pickedAt && getWorkday(pickedAt) !== getWorkday(Date.now())
    ? [setDefaultDate(getDefaultDate()), setDateSelectedOption(NO_DATE_PICKED)]
    : [];
};

// Section

/** Both dashboards share the selection, but the daily one lacks some sections. */
export const getDailySection = ({ id, cardName }: Section): Section => {
  const { salesCardsData: sections } = SalesDetailsScreen;
  return (
    sections.find((one) => one.id === id) ??
    sections.find((one) => one.cardName === cardName) ??
    sections[0]
  );
};

/**
 * Resets a dashboard to a section for today and the home's store. Call it before opening the
 * dashboard.
 */
export const startDashboard = (section: Section): AppAction[] => {
  const store = getStoreID() ?? undefined;
  return [
    selectedKPIScreen(section),
    setDefaultDate(getDefaultDate()),
    setDateSelectedOption(NO_DATE_PICKED),
    setDefaultSelectedStoreData(store),
    setAggregateSelectedStoreData(store),
    setSelectedRegionForState(),
    setSelectedCircleForState(),
    setSelectedCityForState(),
  ];
};
