import { useEffect, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useStore } from 'react-redux';
import { CButton } from '@/components/buttons/CButton';
import { Reason } from '@/components/dashboards/FiguresCard';
import { SelectionField } from '@/components/inputs/SelectionField';
import { Loader } from '@/components/lists/Answer';
import { TabBar } from '@/components/lists/TabBar';
import { BackSheet } from '@/components/sheets/BackSheet';
import { AppConstants } from '@/core/constants';
import { NAVIGATION, navigate, navigateBack, useParams } from '@/core/navigation';
import { getUserType } from '@/core/session';
import type { AppState } from '@/core/store';
import { getText, type TextKey } from '@/core/texts';
import { setDefaultSelectedStoreData, setStoreBeatScreen } from '@/state/employee';
import { useAppState, useDispatch, useFields } from '@/state/hooks';
import {
  getChosenStore,
  getPlaces,
  type Level,
  setByStoreSelected,
  setStoresSelectedOption,
  startPicking,
} from '../state';
import { ByManagerUi } from './ByManagerUi';
import { useRegions } from './useRegions';

const { ALLSTORES, DM, DYDM, CH, RM } = AppConstants;

const TABS = [getText('byStore'), getText('byManager')];

const ROWS: [level: Level, title: TextKey][] = [
  ['Region', 'selectReg'],
  ['Circles', 'selectCircle'],
  ['City', 'selectCity'],
  ['stores', 'selectStore'],
];

/** The number of levels that each role can filter by, from the lowest. */
const SHOWN: Record<string, number | undefined> = { [DM]: 1, [DYDM]: 1, [CH]: 2, [RM]: 3 };

const ByStore = () => {
  const dispatch = useDispatch();
  const request = useRegions();
  const store = useAppState(getChosenStore);
  const filter = useFields(
    'SalesDetailsFilterState',
    'regionData',
    'selectedRegion',
    'selectedCircle',
    'selectedCity',
    'selectedStore',
  );
  if (request.isLoading) return <Loader />;

  const { selectedStore } = filter;
  const all = getPlaces(filter)
    .stores.slice(1)
    .map(({ storeId }) => storeId ?? '');
  const chosen = selectedStore.length ? selectedStore : all;
  const everywhere = store === ALLSTORES ? ALLSTORES : 'All';
  const values: Record<Level, string> = {
    Region: filter.selectedRegion ?? getText('allRegions'),
    Circles: filter.selectedCircle ?? getText('allCircles'),
    City: filter.selectedCity ?? getText('allCities'),
    stores: selectedStore.length > 1 ? getText('multiStores') : (selectedStore[0] ?? everywhere),
  };

  const apply = () => {
    // Keeps the visited store or the home's unless another one was selected.
    if (!store || String(selectedStore) !== store) {
      dispatch(setStoreBeatScreen(null));
      dispatch(setDefaultSelectedStoreData());
      dispatch(setStoresSelectedOption(chosen));
      dispatch(setByStoreSelected(true));
    }
    navigateBack();
  };
  return (
    // Small phones have no room for the message below the rows.
    <ScrollView contentContainerStyle={styles.rows}>
      {ROWS.slice(-(SHOWN[getUserType() ?? ''] ?? ROWS.length)).map(([isFrom, key]) => (
        <SelectionField
          key={isFrom}
          componentTitle={getText(key)}
          value={values[isFrom]}
          action={() =>
            navigate(NAVIGATION.FILTERLISTITEM, { params: { isFrom, title: getText(key) } })
          }
        />
      ))}
      {all.length ? null : <Reason request={request} emptyText={getText('noData')} />}
      <View style={styles.foot}>
        <CButton buttonText={getText('Apply')} isDisable={!chosen.length} onButtonClick={apply} />
      </View>
    </ScrollView>
  );
};

/** Selects the stores of the daily dashboard. */
export const FilterPopup = () => {
  const { title = getText('selectReg') } = useParams('FilterPopup').params ?? {};
  const [tab, setTab] = useState(TABS[0]);
  const { dispatch, getState } = useStore<AppState>();
  useEffect(() => {
    dispatch(startPicking(getState()));
  }, [dispatch, getState]);
  return (
    <BackSheet title={title} flexValue={0.2}>
      <TabBar
        tabs={TABS}
        selected={tab}
        onSelect={setTab}
        tabID="widgetTabsTestId"
        titleID="widgetTabsTextTestId"
      />
      {tab === TABS[0] ? <ByStore /> : <ByManagerUi />}
    </BackSheet>
  );
};

const styles = StyleSheet.create({
  rows: { flexGrow: 1, gap: 16, paddingTop: 16, paddingHorizontal: 20, paddingBottom: 16 },
  foot: { flexGrow: 1, justifyContent: 'flex-end' },
});
