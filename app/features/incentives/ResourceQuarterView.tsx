/*
 * Holds the chosen quarter and tab and shows either the employee's own incentives or those of
 * their team. The header reports the quarter, which is passed on to the visible view. Filters live
 * in the store rather than here, so changes of quarter or tab must clear them by dispatching.
 * While the visible tab loads, both the header's navigation and the tabs are disabled.
 */
import { useState } from 'react';
import { StatusBar, StyleSheet, View } from 'react-native';
import { CustomTabs } from '@/components/lists/CustomTabs';
import { hideToast, ShowToastMessage } from '@/components/messages/toast';
import { Screen } from '@/components/Screen';
import { useFreshState } from '@/components/useFreshState';
import { STOREINCENTIVES } from '@/core/constants/shared';
import { useParams } from '@/core/navigation';
import { getLoggedInEmpId, isUserRbhOrCorp } from '@/core/session';
import { getText } from '@/core/texts';
import { isEmpty } from '@/core/utils';
import { useDispatch, useFields } from '@/state/hooks';
import { isMyIncentiveFeatureEnabled, useIsLoading } from './helpers';
import { MyIncentivesView } from './own/MyIncentivesView';
import type { QuarterId } from './records';
import { MyReporteesView } from './reportees/MyReporteesView';
import { StoreIncentivesHeader } from './StoreIncentivesHeader';
import { clearFilters, resetDataForMyReporteesList } from './state';

const { TABS, DEFAULT_TAB, TAB_MY_REPORTS, TOAST, STATUS_BAR_COLOR } = STOREINCENTIVES;

/**
 * Removes a toast that may still be showing before the new one appears. The header and the team
 * view share this function.
 */
const showRemoveFiltersNotification = () => {
  hideToast();
  ShowToastMessage(TOAST.MESSAGE, {
    position: TOAST.PLACEMENT,
    topOffset: TOAST.OFFSET,
    visibilityTime: TOAST.DURATION,
  });
};

/** The incentives of a quarter: the employee's own and those of their team. */
export const ResourceQuarterView = () => {
  const { type } = useParams('RESOURCE_QUARETER_VIEW');
  const dispatch = useDispatch();
  // A selected region disables the header through `isDisabled`; the header also gets the function
  // that shows the toast about removing filters.
  const { selectedRegion } = useFields('storeIncentivesState', 'selectedRegion');
  // Stays empty until the header reports a quarter, so the views below must cope with an empty ID.
  const [selectedQuarter, setQuarter] = useState<QuarterId>('');
  // A missing or unknown `type` in the route leads to the default tab.
  const asked = TABS.find((tab) => tab === type) ?? DEFAULT_TAB;
  const [chosenTab, setTab] = useFreshState<string>(asked);
  const hasBoth = isMyIncentiveFeatureEnabled();
  // Matters only when the employee's own incentives are turned off and no tabs are shown. The
  // chosen tab is then ignored, even if the route asked for it: the role decides.
  const onlyTab = isUserRbhOrCorp() ? TAB_MY_REPORTS : DEFAULT_TAB;
  const tab = hasBoth ? chosenTab : onlyTab;
  // Follows the visible tab, so requests of the other one don't block the controls.
  const isLoading = useIsLoading(tab === TAB_MY_REPORTS ? 'people' : 'own');

  // Resets the filters when the quarter or the tab changes.
  const selectQuarter = (id: QuarterId) => {
    // Reporting the same quarter again must not cost the employee their filters.
    if (id === selectedQuarter) return;
    setQuarter(id);
    dispatch(clearFilters());
  };
  const selectTab = (title: string) => {
    setTab(title);
    dispatch(clearFilters());
    // The team list is emptied as well, which a change of quarter doesn't do here.
    dispatch(resetDataForMyReporteesList());
  };

  return (
    <Screen>
      <StatusBar barStyle="dark-content" backgroundColor={STATUS_BAR_COLOR} />
      <StoreIncentivesHeader
        title={getText('incentives')}
        onQuarterSelected={selectQuarter}
        isNavigationDisabled={isLoading}
        isDisabled={!isEmpty(selectedRegion)}
        showRemoveFiltersNotification={showRemoveFiltersNotification}
      />
      {hasBoth ? (
        <View style={styles.tabs}>
          <CustomTabs
            tabs={TABS}
            selectedTab={tab}
            handleTabPress={selectTab}
            disableTabs={isLoading}
            customTabStyle={styles.tab}
          />
        </View>
      ) : null}
      {tab === TAB_MY_REPORTS ? (
        <MyReporteesView
          selectedQuarter={selectedQuarter}
          showRemoveFiltersNotification={showRemoveFiltersNotification}
        />
      ) : (
        <MyIncentivesView selectedQuarter={selectedQuarter} employeeId={getLoggedInEmpId()} />
      )}
    </Screen>
  );
};

const styles = StyleSheet.create({
  tabs: { paddingHorizontal: 12 },
  tab: { justifyContent: 'center', minHeight: 44, marginBottom: 0 },
});
