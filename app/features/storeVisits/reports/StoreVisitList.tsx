import { StyleSheet, View } from 'react-native';
import { CText } from '@/components/CText';
import { Figures } from '@/components/insights/Figures';
import { useFreshState } from '@/components/useFreshState';
import { isUserCbhPlusUser, isUserCM } from '@/core/session';
import { getText } from '@/core/texts';
import { colors } from '@/core/theme';
import { useAppState } from '@/state/hooks';
import { useRequest } from '@/state/useRequest';
import { getMyVisitReports, getReporteesAnalytics, getVisitInfoStoreData } from '../state';
import { useOwnVisit, VisitButton } from '../VisitButton';
import { DashboardHeader } from './DashboardHeader';
import { getVisitInfoCM, getVisitInfoCMPlus } from './figures';
import { MyVisits } from './MyVisits';
import { useQuestion } from './period';
import { ReporteesList } from './ReporteesList';
import { StoresList } from './StoresList';
import { VisitTabs } from './VisitTabs';

/** The employee's own visits, and those of their team by store and person. */
export const StoreVisitList = () => {
  const { empId, recordPeriod, stores, role } = useQuestion();
  const isCM = useAppState(isUserCM);
  const hasTabs = useAppState(isUserCbhPlusUser);
  const [tab, setTab] = useFreshState(0, recordPeriod);
  const visit = useOwnVisit();
  const own = useRequest(
    'storeBeatState',
    'myVisitReportsData',
    empId && (() => getMyVisitReports({ empId, recordPeriod })),
    [empId, recordPeriod],
  );
  const ofStores = useRequest(
    'storeBeatState',
    'visitInfoStoreData',
    empId && (() => getVisitInfoStoreData({ empId, recordPeriod, stores })),
    [empId, recordPeriod],
  );
  const ofReportees = useRequest(
    'storeBeatState',
    'reporteesAnalyticsData',
    !isCM && empId && (() => getReporteesAnalytics({ empId, recordPeriod, role, stores })),
    [empId, recordPeriod],
  );
  const reloadHead = () => {
    for (const { reload } of [own, ofStores, ofReportees]) reload();
  };
  const { storesCovered = '-' } = ofStores.data;
  const { numberOfReportees = '-' } = ofReportees.data;

  const showsStores = isCM || tab === 1;
  const List = showsStores ? StoresList : ReporteesList;
  return (
    <View style={styles.screen}>
      <DashboardHeader title={getText('storeVisits')} stores={stores.length} />
      <List onReload={reloadHead}>
        <View style={styles.header}>
          <MyVisits request={own} />
          {hasTabs ? (
            <VisitTabs
              tabs={[
                `${getText('visitingReportees')} (${numberOfReportees})`,
                `${getText('visitedStores')} (${storesCovered})`,
              ]}
              selectedTab={tab}
              handleTabPress={setTab}
            />
          ) : (
            <CText
              look="subtitle"
              role="heading"
              textMessage={`${getText('visitedStoresTitle')} (${storesCovered})`}
            />
          )}
          <Figures
            figures={
              showsStores ? getVisitInfoCM(ofStores.data) : getVisitInfoCMPlus(ofReportees.data)
            }
            isLoading={showsStores ? ofStores.isLoading : ofReportees.isLoading}
          />
        </View>
      </List>
      <VisitButton
        visit={visit}
        resumeText={getText('resumeVisit')}
        buttonStyle={[styles.visit, !visit.isOpen && styles.start]}
      />
    </View>
  );
};

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.lightWhite },
  header: { gap: 12, paddingTop: 12, paddingBottom: 12 },
  visit: {
    position: 'absolute',
    right: 16,
    bottom: 20,
    width: 'auto',
    minWidth: 140,
    paddingHorizontal: 20,
    borderRadius: 25,
  },
  start: { backgroundColor: colors.darkGreen },
});
