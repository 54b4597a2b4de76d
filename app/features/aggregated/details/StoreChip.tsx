/*
 * Shows which store the figures are for, as a pill that opens the store picker. The name comes
 * from getAggregateStore, so a visited store takes precedence over the selected one.
 */
import { StyleSheet, View } from 'react-native';
import { FilterPill } from '@/components/dashboards/FilterPill';
import { AppConstants } from '@/core/constants';
import { NAVIGATION, navigate } from '@/core/navigation';
import { getText } from '@/core/texts';
import { Images } from '@/core/theme';
import { useAppState, useFields } from '@/state/hooks';
import { getAggregateStore } from '../state';

/** The selected store. Opens the store picker if there are several. */
export const StoreChip = () => {
  const store = useAppState(getAggregateStore);
  const { employeeDetails, totalStoreListCount } = useFields(
    'homeState',
    'employeeDetails',
    'totalStoreListCount',
  );
  // Any one of these four marks of a choice is enough to light the pill.
  const isChosen = useAppState(
    ({ homeState, SalesDetailsFilterState: { SalesDetailsFilter } }) =>
      homeState.isAggregateStoreSelect ||
      Boolean(homeState.defaultStore) ||
      SalesDetailsFilter.byManagerApplied ||
      SalesDetailsFilter.allStoreApplied,
  );
  // Has to stay below the hooks, which React needs in the same order on every render. An unknown
  // list counts as 0 stores.
  if ((employeeDetails?.storeId?.length ?? 0) <= 1) return null;

  // With a count of 12, "(12)" follows the text for all. If the count is 0 or unknown, the store's
  // name is shown as it is.
  const isAll = store === AppConstants.ALLSTORES && totalStoreListCount;
  return (
    <View style={styles.place}>
      <FilterPill
        name={getText('selectLocation')}
        text={isAll ? `${getText('All')} (${totalStoreListCount})` : store}
        icon={Images.images.header_icon}
        isLit={isChosen}
        onPress={() => navigate(NAVIGATION.STORE_SELECTION, { from: 'AggregateSales' })}
      />
    </View>
  );
};

const styles = StyleSheet.create({ place: { minWidth: '30%' } });
