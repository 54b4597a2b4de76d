import { AppConstants } from '@/core/constants';
import { SalesDetailsScreen } from '@/core/constants/shared';
import { getStoreID } from '@/core/session';
import type { AppAction, AppState } from '@/core/store';
import { getStoresCombinedArray } from '@/core/utils/dashboard';
import { getDefaultDate, NO_DATE_PICKED } from '@/core/utils/dates';
import { setAggregateSelectedStoreData, setDefaultSelectedStoreData } from '@/state/home';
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

// Where

/** An entry of any level: each has the fields of its own. */
export type Place = Sales.Region & Sales.Circle & Sales.City & Sales.StoreEntry;

/** The levels of the location filter, from the top, each with the entry that stands for all. */
const ALL = {
  Region: { region: 'All Regions' },
  Circles: { circle: 'All Circles' },
  City: { city: 'All Cities' },
  stores: { storeId: AppConstants.ALLSTORES },
} satisfies Record<string, Place>;

export type Level = keyof typeof ALL;

/** What each level offers below what is chosen above it, with the entry for all of them first. */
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

/** Chooses a place by its name, all of its level without one; the levels below it offer all again. */
export const choosePlace = (level: Exclude<Level, 'stores'>, name?: string): AppAction[] => [
  ...choosers
    .slice(choosers.findIndex(([each]) => each === level))
    .map(([each, choose]) => choose(each === level ? name : undefined)),
  setSelectedStoreForState(),
];

/** Fills the location sheet with what holds; what was picked there and not applied is gone. */
export const startPicking = (state: AppState): AppAction => {
  const store = getChosenStore(state);
  const { SalesDetailsFilter, byStoreFilters } = state.SalesDetailsFilterState;
  if (store) return pickPlaces(store === AppConstants.ALLSTORES ? {} : { selectedStore: [store] });
  return pickPlaces((SalesDetailsFilter.allStoreApplied && byStoreFilters.picked) || {});
};

// When

type Dates = Pick<SalesFilterState, 'dateFilter' | 'dateList' | 'defaultDate'>;

/** Whether the figures are about the present business day, or one that somebody has picked. */
export const isDayPut = ({ dateFilter, defaultDate }: Omit<Dates, 'dateList'>) =>
  defaultDate ? defaultDate === getDefaultDate() : dateFilter.selectedDate !== NO_DATE_PICKED;

/**
 * Puts the business day while nobody has picked another, with its time slots once they are known.
 * For the dashboards as they open, and whenever one of these fields changes.
 */
export const putBusinessDay = ({ dateFilter, dateList, defaultDate }: Dates): AppAction[] => {
  const today = getDefaultDate();
  const isPicked = dateFilter.selectedDate !== NO_DATE_PICKED;
  const slots = dateList.timeSlots?.[today];
  // The day that was put by itself may be over.
  if (isPicked && isDayPut({ dateFilter, defaultDate })) return [];
  return [
    ...(defaultDate === today ? [] : [setDefaultDate(today)]),
    ...(slots || isPicked ? [setDateSelectedOption(slots ? today : NO_DATE_PICKED, slots)] : []),
  ];
};

/** People's own choice of a day; the present one goes on with the business day. */
export const pickDay = (day: string, slots?: Sales.TimeSlot[]): AppAction[] => [
  setDateSelectedOption(day, slots),
  setDefaultDate(day === getDefaultDate() ? day : undefined),
];

// What

/** The aggregated dashboard has sections that the daily one hasn't, and shares the choice. */
export const getDailySection = ({ id, cardName }: Section): Section => {
  const { salesCardsData: sections } = SalesDetailsScreen;
  return (
    sections.find((one) => one.id === id) ??
    sections.find((one) => one.cardName === cardName) ??
    sections[0]
  );
};

/** What the doors to a dashboard do before they open it: it shows the section for today and the home's store. */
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
