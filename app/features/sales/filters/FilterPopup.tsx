import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { CButton } from '@/components/buttons/CButton';
import { SelectionField } from '@/components/inputs/SelectionField';
import { Loader } from '@/components/lists/Answer';
import { TabBar } from '@/components/lists/TabBar';
import { BackSheet } from '@/components/sheets/BackSheet';
import { AppConstants } from '@/core/constants';
import { NAVIGATION, navigate, navigateBack, useParams } from '@/core/navigation';
import { getUserType } from '@/core/session';
import { getText, type TextKey } from '@/core/texts';
import { setStoreBeatScreen } from '@/features/storeVisits/state';
import { useAppState, useDispatch, useFields } from '@/state/hooks';
import {
  getChosenStore,
  getPlaces,
  type Level,
  markStores,
  setByStoreSelected,
  setStoresSelectedOption,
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

/** How many of the levels, from the lowest, people choose on. */
const SHOWN: Record<string, number | undefined> = { [DM]: 1, [DYDM]: 1, [CH]: 2, [RM]: 3 };

const ByStore = () => {
  const dispatch = useDispatch();
  const { isLoading } = useRegions();
  const store = useAppState(getChosenStore);
  const { defaultStore } = useFields('homeState', 'defaultStore');
  const filter = useFields(
    'SalesDetailsFilterState',
    'regionData',
    'selectedRegion',
    'selectedCircle',
    'selectedCity',
    'selectedStore',
  );
  useEffect(() => {
    dispatch(markStores([]));
  }, [dispatch]);
  if (isLoading) return <Loader />;

  const { selectedStore } = filter;
  const all = getPlaces(filter)
    .stores.slice(1)
    .map(({ storeId }) => storeId ?? '');
  // The home's store comes first, until another is picked.
  const isHomeStore = defaultStore && defaultStore !== ALLSTORES;
  const chosen = isHomeStore ? [defaultStore] : selectedStore.length ? selectedStore : all;
  const several = selectedStore.length > 1 ? 'Multi stores' : (selectedStore[0] ?? 'All');
  const values: Record<Level, string> = {
    Region: filter.selectedRegion ?? 'All Regions',
    Circles: filter.selectedCircle ?? 'All Circles',
    City: filter.selectedCity ?? 'All Cities',
    stores: store || several,
  };

  const apply = () => {
    dispatch(setStoreBeatScreen(null));
    dispatch(setStoresSelectedOption(chosen));
    dispatch(setByStoreSelected(true));
    navigateBack();
  };
  return (
    <View style={styles.rows}>
      {ROWS.slice(-(SHOWN[getUserType() ?? ''] ?? ROWS.length)).map(([isFrom, key]) => (
        <SelectionField
          key={isFrom}
          isTask
          testID="selectFunctionalityTestId"
          componentTitle={getText(key)}
          value={values[isFrom]}
          action={() =>
            navigate(NAVIGATION.FILTERLISTITEM, { params: { isFrom, title: getText(key) } })
          }
        />
      ))}
      <View style={styles.foot}>
        <CButton buttonText={getText('Apply')} isDisable={!chosen.length} onButtonClick={apply} />
      </View>
    </View>
  );
};

/** Whose figures the daily dashboard shows. */
export const FilterPopup = () => {
  const { title = getText('selectReg') } = useParams('FilterPopup').params ?? {};
  const [tab, setTab] = useState(TABS[0]);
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
