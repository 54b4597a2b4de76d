/*
 * Holds the filters that the sales dashboards share: place, managers, day, time slot and section,
 * plus the lists to choose from. A location choice passes through three stages: ticked in
 * `markedStores`, selected in the `Picked` fields, then applied in `byStoreFilters`.
 * `SalesDetailsFilter` says which filters count, and `getStoreIds` reads it to choose the stores
 * of a request. Handlers return just the fields they change, and those that alter applied filters
 * also go through `flags`, which makes the figures reload.
 */
import type { SalesDetailsScreen } from '@/core/constants/shared';
import { EMPLOYEE_STORES_KNOWN } from '@/core/sessionActions';
import { asList } from '@/core/utils/asList';
import type { TimeSlot } from '@/core/utils/dashboard';
import { NO_DATE_PICKED } from '@/core/utils/dates';
import { toRefusal } from '@/network/refusals';
import { requestAction } from '@/network/request';
import { initially } from '@/state/initially';
import { type RequestFields, requestFields } from '@/state/requests';
import { setter } from '@/state/setter';
import { defineSlice, isOwnStore } from '@/state/slice';
import type * as Sales from '../records';

interface Answers {
  regionData: Sales.Region[];
  byManagerData: Sales.Manager[];
  dateList: Sales.DateList;
}

/** A section of the daily or the aggregated dashboard. */
export type Section = (typeof SalesDetailsScreen.salesCardsData)[number];

/** The unapplied selection in the location filter. */
interface Picked {
  /** Null means all; the same for the levels below. */
  selectedRegion: string | null;
  selectedCircle: string | null;
  selectedCity: string | null;
  /** An empty list means all. */
  selectedStore: string[];
}

/** Selections are stored as names and ids. Their details are looked up in the latest answers. */
export interface SalesFilterState extends RequestFields<Answers>, Picked {
  /** The ticked stores, including unapplied ones. */
  markedStores: string[];
  /** The applied filters. A new object reloads the figures, even with equal values. */
  SalesDetailsFilter: {
    /**
     * The handlers keep at most one of `byManagerApplied` and `allStoreApplied` true. With both
     * false, requests cover the employee's own stores.
     */
    byManagerApplied: boolean;
    allStoreApplied: boolean;
    dateApplied: boolean;
    timeSlotApplied: boolean;
  };
  /** The applied stores, and the selection in the filter that led to them. */
  byStoreFilters: { storeSelected: string[]; picked?: Picked };
  /** The stores of the selected managers, and the managers. */
  byManagerFilter: string[];
  byMangerEmployeeCode: string[];
  /**
   * `selectedDate` is `NO_DATE_PICKED` until a day is set, and `putBusinessDay` depends on that to
   * know whether it may fill in the current one.
   */
  dateFilter: { selectedDate: string; availableTimeSlots: Sales.TimeSlot[] };
  /** Without a start time it covers the whole day. */
  selectedTimeSlotOption: TimeSlot;
  /** The selected section of both dashboards. */
  selectedScreenName: Section;
  /** The business day that was selected automatically; "" if people have selected one. */
  defaultDate: string;
  /** When people selected their day; 0 if it was selected automatically. */
  pickedAt: number;
}

declare module '@/core/store' {
  interface AppState {
    SalesDetailsFilterState: SalesFilterState;
  }
}

/**
 * Spread into the initial state and into each reset, so all of them share the same empty
 * `selectedStore` array. Replace that array, never push to it.
 */
const NOTHING_PICKED: Picked = {
  selectedRegion: null,
  selectedCircle: null,
  selectedCity: null,
  selectedStore: [],
};

/**
 * Handlers also read their reset values from here, so a changed default changes what a reset
 * gives.
 */
const initial: SalesFilterState = {
  ...requestFields<Answers>({ regionData: [], byManagerData: [], dateList: {} }),
  ...NOTHING_PICKED,
  markedStores: [],
  SalesDetailsFilter: {
    byManagerApplied: false,
    allStoreApplied: false,
    dateApplied: false,
    timeSlotApplied: false,
  },
  byStoreFilters: { storeSelected: [] },
  byManagerFilter: [],
  byMangerEmployeeCode: [],
  dateFilter: { selectedDate: NO_DATE_PICKED, availableTimeSlots: [] },
  selectedTimeSlotOption: {},
  selectedScreenName: { id: 0, cardName: 'Sales' },
  defaultDate: '',
  pickedAt: 0,
};

/**
 * Builds the handler for one level. A missing payload becomes null, which means all. The ticks are
 * cleared because the list of stores changes with the place. Lower levels and `selectedStore` stay
 * as they are, so use `choosePlace`, which resets them too.
 */
const set =
  (field: 'selectedRegion' | 'selectedCircle' | 'selectedCity') =>
  (_: SalesFilterState, { payload = null }: { payload?: string | null }) => ({
    [field]: payload,
    markedStores: [],
  });

/**
 * Copies the flags into a new object even if `change` alters nothing. Leave it out of handlers
 * that only touch unapplied selections, or each tap in the filter would reload the figures.
 */
const flags = (
  { SalesDetailsFilter }: SalesFilterState,
  change: Partial<SalesFilterState['SalesDetailsFilter']>,
) => ({ SalesDetailsFilter: { ...SalesDetailsFilter, ...change } });

export const salesFilter = defineSlice<SalesFilterState>({
  name: 'SalesDetailsFilterState',
  initial,
  omitsNulls: true,
  requests: [
    {
      type: 'REGION_FILTER',
      results: 'SET_REGION_FILTER',
      data: 'regionData',
      empty: [],
      failed: 'keep',
      pick: (answer) => {
        // An answer without a list is thrown as a refusal instead of passing for an empty list of
        // regions.
        if (!Array.isArray(answer.regionDetailList)) throw toRefusal(answer);
        return answer.regionDetailList;
      },
    },
    {
      type: 'MANAGER_FILTER',
      results: 'SET_MANAGER_FILTER',
      data: 'byManagerData',
      empty: [],
      failed: 'keep',
      pick: (answer) => asList(answer.list),
    },
    {
      type: 'DATES_FILTERS',
      results: 'SET_DATES_FILTERS',
      data: 'dateList',
      empty: {},
      failed: 'keep',
    },
  ],
  on: {
    SET_SELECTED_REGION: set('selectedRegion'),
    SET_SELECTED_CIRCLE: set('selectedCircle'),
    SET_SELECTED_CITY: set('selectedCity'),
    // Ticks start out equal to the selection. Without a payload both become empty, which means all
    // stores.
    SET_SALES_STORE: (_, { payload = [] }) => ({ selectedStore: payload, markedStores: payload }),
    // Levels missing from the payload go back to all: `{ selectedStore: ['7'] }` leaves region,
    // circle and city null.
    PICK_SALES_PLACES: (_, { payload }) => ({ ...NOTHING_PICKED, ...payload, markedStores: [] }),
    MARK_SALES_STORES: (_, { payload }) => ({ markedStores: payload }),
    // Saves the selection as it stands now, so dispatch it after the place has been chosen.
    // `startPicking` restores `picked` when the filter opens again. The stores don't count until
    // `SET_BY_STORE_FILTER_SELECTED` sets the flag.
    SET_STORE_FILTER_OPTION: (
      { selectedRegion, selectedCircle, selectedCity, selectedStore },
      { payload },
    ) => ({
      byStoreFilters: {
        storeSelected: payload,
        picked: { selectedRegion, selectedCircle, selectedCity, selectedStore },
      },
    }),
    // Applying stores switches the manager filter off. A payload of false switches both off.
    SET_BY_STORE_FILTER_SELECTED: (state, { payload }) =>
      flags(state, { allStoreApplied: payload, byManagerApplied: false }),
    // `allStoreApplied` has to be cleared here, because `getStoreIds` checks it first and would
    // ignore the managers' stores.
    SET_MANAGER_FILTER_OPTION: (state, { payload }) => ({
      byManagerFilter: payload.selectedOption,
      byMangerEmployeeCode: payload.managerEmployCode,
      ...flags(state, { allStoreApplied: false, byManagerApplied: true }),
    }),
    SET_TIME_SLOT_FILTER_OPTION: (state, { payload }) => ({
      selectedTimeSlotOption: { ...payload },
      ...flags(state, { timeSlotApplied: true }),
    }),
    // A new day drops the time slot, since slots are listed per day. `defaultDate` stays
    // untouched, so whoever sets a day must also dispatch `setDefaultDate` if its origin changes,
    // as `pickDay` does.
    SET_DATE_SELECTION_FILTER_OPTION: (state, { payload }) => ({
      dateFilter: payload,
      selectedTimeSlotOption: initial.selectedTimeSlotOption,
      ...flags(state, { dateApplied: true, timeSlotApplied: false }),
    }),
    // With a day, the selection counts as automatic and `pickedAt` is 0. Without one,
    // `defaultDate` becomes "" and `pickedAt` the current time, from which `dropOldDay` later
    // tells whether the choice is from an earlier workday. `dateFilter` keeps its values but
    // becomes a new object, so code comparing references sees a change.
    SET_DEFAULT_DATE: (state, { payload = '' }) => ({
      defaultDate: payload,
      pickedAt: payload ? 0 : Date.now(),
      dateFilter: { ...state.dateFilter },
      ...flags(state, { dateApplied: true }),
    }),
    // The selected place may not exist any more, so the location filter is reset.
    [EMPLOYEE_STORES_KNOWN]: (state, { payload }) =>
      [
        ...state.selectedStore,
        ...state.byStoreFilters.storeSelected,
        ...state.byManagerFilter,
      ].every((store) => isOwnStore(store, payload))
        ? {}
        : {
            ...NOTHING_PICKED,
            ...initially(
              initial,
              'markedStores',
              'byStoreFilters',
              'byManagerFilter',
              'byMangerEmployeeCode',
            ),
            ...flags(state, { allStoreApplied: false, byManagerApplied: false }),
          },
    SET_SELECTED_SCREEN_KPI_OPTION: (_, { payload = initial.selectedScreenName }) => ({
      selectedScreenName: payload,
    }),
  },
});

/**
 * The type given to `requestAction` here and in the next two creators has to match an entry in the
 * slice's `requests`.
 */
export const fetchRegionFilterData = (employeeId: string | null) =>
  requestAction('REGION_FILTER', { variables: { employeeId } });
export const fetchByManagerFilterData = (employeeCode: string | null, userRole?: string | null) =>
  requestAction('MANAGER_FILTER', { variables: { employeeCode, userRole } });
export const fetchFilterDates = () => requestAction('DATES_FILTERS');

/** Without a value they reset the field. */
const resetter =
  <Payload>(type: string) =>
  (payload?: Payload) => ({ type, payload });

/**
 * Called without an argument, it sends an undefined payload, and the handler's default parameter
 * then supplies the reset value, here the section with id 0.
 */
export const selectedKPIScreen = resetter<Section>('SET_SELECTED_SCREEN_KPI_OPTION');
export const setDefaultDate = resetter<string>('SET_DEFAULT_DATE');
export const setSelectedRegionForState = resetter<string>('SET_SELECTED_REGION');
export const setSelectedCircleForState = resetter<string>('SET_SELECTED_CIRCLE');
export const setSelectedCityForState = resetter<string>('SET_SELECTED_CITY');
export const setSelectedStoreForState = resetter<string[]>('SET_SALES_STORE');

export const pickPlaces = setter<Partial<Picked>>('PICK_SALES_PLACES');
export const markStores = setter<string[]>('MARK_SALES_STORES');
export const setStoresSelectedOption = setter<string[]>('SET_STORE_FILTER_OPTION');
export const setByStoreSelected = setter<boolean>('SET_BY_STORE_FILTER_SELECTED');
export const setTimeSlotSelectedOption = setter<TimeSlot>('SET_TIME_SLOT_FILTER_OPTION');

/**
 * Pass `NO_DATE_PICKED` to clear the day. Leaving out the slots empties the list, so the slots of
 * the previous day don't linger.
 */
export const setDateSelectedOption = (
  selectedDate: string,
  availableTimeSlots: Sales.TimeSlot[] = [],
) => ({
  type: 'SET_DATE_SELECTION_FILTER_OPTION',
  payload: { selectedDate, availableTimeSlots },
});
/**
 * The two lists aren't parallel: the first holds the stores to request, the second the codes of
 * the managers they came from.
 */
export const setManagerSelectedOption = (
  selectedOption: string[],
  managerEmployCode: string[],
) => ({ type: 'SET_MANAGER_FILTER_OPTION', payload: { selectedOption, managerEmployCode } });
