import { StyleSheet, View } from 'react-native';
import { FilterPill } from '@/components/dashboards/FilterPill';
import { AppConstants } from '@/core/constants';
import { NAVIGATION, navigate } from '@/core/navigation';
import { getText } from '@/core/texts';
import { NO_DATE_PICKED } from '@/core/utils/dates';
import { useAppState, useFields } from '@/state/hooks';
import { getChosenStore } from '../state';

const { ALLSTORES } = AppConstants;
const TIME_SLOT = getText('timeSlot');

/** The current filters. A tap changes them. */
export const DetailsFilterSection = () => {
  const store = useAppState(getChosenStore);
  const isChoosing = useAppState(
    ({ homeState }) => (homeState.employeeDetails?.stores?.length ?? 0) > 1,
  );
  const filter = useFields(
    'SalesDetailsFilterState',
    'SalesDetailsFilter',
    'byManagerFilter',
    'byStoreFilters',
    'defaultDate',
    'dateFilter',
  );
  const { byManagerApplied, allStoreApplied, dateApplied, timeSlotApplied } =
    filter.SalesDetailsFilter;

  const getPlace = () => {
    if (store) return store;
    if (byManagerApplied) return filter.byManagerFilter.join(',');
    if (!allStoreApplied) return ALLSTORES;
    const { storeSelected, picked } = filter.byStoreFilters;
    return picked && !picked.selectedStore.length ? ALLSTORES : storeSelected.join(',');
  };
  const { selectedDate } = filter.dateFilter;

  return (
    <View style={styles.line}>
      {isChoosing ? (
        <FilterPill
          shrinks
          name={getText('selectLocation')}
          text={getPlace()}
          isLit={byManagerApplied || allStoreApplied || Boolean(store)}
          onPress={() =>
            navigate(NAVIGATION.FILTERPOPUP, {
              params: { title: getText('selectLocation'), isFrom: 'allStores' },
            })
          }
        />
      ) : null}
      <FilterPill
        name={getText('selectDate')}
        text={filter.defaultDate || (selectedDate === NO_DATE_PICKED ? '' : selectedDate)}
        isLit={dateApplied}
        onPress={() =>
          navigate(NAVIGATION.FILTERLISTITEM, {
            params: { title: getText('selectDate'), isFrom: 'selectDate' },
          })
        }
      />
      <FilterPill
        name={getText('selectTimeSlot')}
        text={TIME_SLOT}
        isLit={timeSlotApplied}
        isDisabled={!dateApplied}
        onPress={() =>
          navigate(NAVIGATION.FILTERLISTITEM, {
            params: { title: getText('selectTimeSlot'), isFrom: 'timeSlots' },
          })
        }
      />
    </View>
  );
};

const styles = StyleSheet.create({
  line: { flexDirection: 'row', gap: 6, marginBottom: 10 },
});
