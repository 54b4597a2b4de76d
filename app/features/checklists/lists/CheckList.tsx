import { useEffect, useState } from 'react';
import { View } from 'react-native';
import { TabBar } from '@/components/lists/TabBar';
import { ScreenContainerHOC } from '@/components/sheets/ScreenContainerHOC';
import { useTabVisits } from '@/components/useTabVisits';
import { useParams } from '@/core/navigation';
import { getStoreID } from '@/core/session';
import { getText } from '@/core/texts';
import { useAppState, useDispatch } from '@/state/hooks';
import { Header } from '../Header';
import { ReportScreen } from '../reports/ReportScreen';
import { ReportListDate } from '../state';
import { ToDoScreen } from './ToDoScreen';

const TO_DO = getText('todo');
const REPORTS = getText('reports');

/** Tabs with the checklists to fill and the reports. */
export const CheckList = () => {
  const { visitedStore } = useParams('CheckListScreen');
  const current = useAppState(getStoreID);
  const dispatch = useDispatch();
  const [tab, setTab] = useState(visitedStore ? REPORTS : TO_DO);
  useTabVisits(tab);

  // Resets the reports to today.
  useEffect(() => {
    dispatch(ReportListDate(Date.now()));
    setTab(visitedStore ? REPORTS : TO_DO);
  }, [visitedStore, dispatch]);

  return (
    <ScreenContainerHOC testID="validStyling" flexValue={0.15}>
      <Header title={getText('check_list')} locationCode={visitedStore ?? current} />
      <View testID="isTabPressable">
        <TabBar tabs={[TO_DO, REPORTS]} selected={tab} onSelect={setTab} />
      </View>
      {tab === REPORTS ? (
        <ReportScreen visitedStore={visitedStore} />
      ) : (
        <ToDoScreen visitedStore={visitedStore} />
      )}
    </ScreenContainerHOC>
  );
};
