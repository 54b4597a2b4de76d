import { useState } from 'react';
import { BackSheet } from '@/components/sheets/BackSheet';
import { AppConstants } from '@/core/constants';
import { navigateBack, useParams } from '@/core/navigation';
import type { AppAction } from '@/core/store';
import { getText } from '@/core/texts';
import { convertTimeToAMPM } from '@/core/utils/dashboard';
import { toggled } from '@/core/utils/lists';
import { sortedCircles, sortedCities, sortedRegion, sortedStores } from '@/core/utils/locations';
import { useDispatch, useFields } from '@/state/hooks';
import { useRequest } from '@/state/useRequest';
import type { TimeSlot } from '../records';
import {
  choosePlace,
  fetchFilterDates,
  getPlaces,
  type Level,
  markStores,
  type Place,
  pickDay,
  setSelectedStoreForState,
  setTimeSlotSelectedOption,
} from '../state';
import { FilterList } from './FilterList';
import { useRegions } from './useRegions';

const { ALLSTORES } = AppConstants;

const useApply = () => {
  const dispatch = useDispatch();
  return (...actions: AppAction[]) => {
    for (const action of actions) dispatch(action);
    navigateBack();
  };
};

/** Empty until the regions are loaded, without even "All". */
const usePlaces = (level: Level) => {
  const filter = useFields(
    'SalesDetailsFilterState',
    'regionData',
    'selectedRegion',
    'selectedCircle',
    'selectedCity',
  );
  return filter.regionData.length ? getPlaces(filter)[level] : [];
};

const LEVELS = {
  Region: { name: 'region', chosen: 'selectedRegion', sort: sortedRegion },
  Circles: { name: 'circle', chosen: 'selectedCircle', sort: sortedCircles },
  City: { name: 'city', chosen: 'selectedCity', sort: sortedCities },
} as const;

const Places = ({ level }: { level: keyof typeof LEVELS }) => {
  const { name, chosen, sort } = LEVELS[level];
  const request = useRegions();
  const places = usePlaces(level);
  const all = places[0]?.[name];
  const held = useFields('SalesDetailsFilterState', chosen)[chosen];
  const [picked, setPicked] = useState(held);
  const choice = picked ?? all;
  const apply = useApply();
  return (
    <FilterList
      kind={level}
      request={request}
      entries={sort(places)}
      getLabel={(place) => place[name] ?? ''}
      isChosen={(place) => place[name] === choice}
      onChoose={(place) => setPicked(place[name] ?? null)}
      onApply={() =>
        apply(...choosePlace(level, choice === all ? undefined : (choice ?? undefined)))
      }
    />
  );
};

const idOf = ({ storeId }: Place) => storeId ?? '';

const Stores = () => {
  const dispatch = useDispatch();
  const request = useRegions();
  const stores = sortedStores(usePlaces('stores'));
  const { selectedStore, markedStores } = useFields(
    'SalesDetailsFilterState',
    'selectedStore',
    'markedStores',
  );
  const [marked, setMarked] = useState([...new Set([...markedStores, ...selectedStore])]);
  const apply = useApply();

  const mark = (id: string) => {
    const next = id === ALLSTORES ? [] : toggled(marked, id);
    setMarked(next);
    dispatch(markStores(next));
  };
  return (
    <FilterList
      isMulti
      kind="stores"
      request={request}
      entries={stores}
      getLabel={({ storeId, storeDesc }) => [storeId, storeDesc].filter(Boolean).join(' : ')}
      isChosen={(one) => (idOf(one) === ALLSTORES ? !marked.length : marked.includes(idOf(one)))}
      onChoose={(one) => mark(idOf(one))}
      onApply={() =>
        apply(setSelectedStoreForState(stores.map(idOf).filter((id) => marked.includes(id))))
      }
    />
  );
};

const useDays = () => useRequest('SalesDetailsFilterState', 'dateList', fetchFilterDates, []);

const Days = () => {
  const request = useDays();
  const { dateFilter, defaultDate } = useFields(
    'SalesDetailsFilterState',
    'dateFilter',
    'defaultDate',
  );
  const slots = request.data.timeSlots ?? {};
  const days = Object.keys(slots);
  const [picked, setPicked] = useState<string>();
  const day = picked ?? [dateFilter.selectedDate, defaultDate].find((one) => days.includes(one));
  const apply = useApply();
  return (
    <FilterList
      request={request}
      entries={days}
      getLabel={String}
      isChosen={(one) => one === day}
      onChoose={setPicked}
      isDisable={() => !day}
      onApply={() => day && apply(...pickDay(day, slots[day]))}
    />
  );
};

/** "Morning : 7AM - 11AM" */
const getSlotLabel = ({ label, startTime = '', endTime = '' }: TimeSlot) =>
  [label, `${convertTimeToAMPM(startTime)} - ${convertTimeToAMPM(endTime)}`]
    .filter(Boolean)
    .join(' : ');

const TimeSlots = () => {
  const { dateFilter, selectedTimeSlotOption } = useFields(
    'SalesDetailsFilterState',
    'dateFilter',
    'selectedTimeSlotOption',
  );
  // Further slots are added during the day.
  const request = useDays();
  const slots = request.data.timeSlots?.[dateFilter.selectedDate] ?? dateFilter.availableTimeSlots;
  const [picked, setPicked] = useState(selectedTimeSlotOption.label);
  const slot = slots.find(({ label }) => label === picked) ?? slots[0];
  const apply = useApply();
  return (
    <FilterList
      request={request}
      entries={slots}
      emptyText={getText('noTimeSlot')}
      getLabel={getSlotLabel}
      isChosen={(one) => one === slot}
      onChoose={({ label }) => setPicked(label)}
      onApply={() => apply(setTimeSlotSelectedOption(slot))}
    />
  );
};

const LISTS = {
  Region: <Places level="Region" />,
  Circles: <Places level="Circles" />,
  City: <Places level="City" />,
  stores: <Stores />,
  selectDate: <Days />,
  timeSlots: <TimeSlots />,
};

/** Selects the value of a filter. */
export const FilterListItemPopup = () => {
  const { title = '', isFrom = 'Region' } = useParams('FilterListItemPopup').params ?? {};
  return (
    <BackSheet title={title} flexValue={isFrom === 'timeSlots' ? 0.5 : 0.2}>
      {LISTS[isFrom]}
    </BackSheet>
  );
};
