import { StyleSheet, View } from 'react-native';
import { CButton } from '@/components/buttons/CButton';
import { TextWithArrow } from '@/components/buttons/TextWithArrow';
import { Card } from '@/components/Card';
import { CText } from '@/components/CText';
import { FittedText } from '@/components/FittedText';
import { Answer } from '@/components/lists/Answer';
import { useFreshState } from '@/components/useFreshState';
import { NAVIGATION, navigate } from '@/core/navigation';
import { getLoggedInUserStoreIds, getNewUserType, isUserRbhPlusUser } from '@/core/session';
import { getText } from '@/core/texts';
import { colors, Images } from '@/core/theme';
import { useAppState } from '@/state/hooks';
import { useRequest } from '@/state/useRequest';
import type { LevelSummary, VisitsDashboard } from '../records';
import { getDataForVisitsDashboard } from '../state';
import { useOwnVisit, VisitButton } from '../VisitButton';
import { DashboardHeader } from './DashboardHeader';
import { ManagersList } from './ManagersList';
import { useLastWeekFirst, useQuestion } from './period';
import { VisitTabs } from './VisitTabs';

const openLists = () => navigate(NAVIGATION.STORE_VISIT_LIST);

const SummaryItem = ({ label, value = '-' }: { label: string; value?: string | number }) => (
  <Card style={styles.figure}>
    <FittedText look="figure" textMessage={value} />
    <CText look="caption" textMessage={label} style={styles.label} />
  </Card>
);

const countManagers = (level?: LevelSummary) => level?.performanceList?.length ?? 0;

interface SummaryProps {
  dashboard: VisitsDashboard;
  /** 0 for line managers, 1 for the managers above them. */
  tab: number;
  onSelect: (tab: number) => void;
}

/** The visits of all managers of a level, and those with the fewest. */
const Summary = ({ dashboard: { cm, cbh }, tab, onSelect }: SummaryProps) => {
  const hasTabs = useAppState(isUserRbhPlusUser);
  const level = hasTabs && tab === 1 ? cbh : cm;
  return (
    <ManagersList performanceList={level?.performanceList}>
      {hasTabs ? (
        <VisitTabs
          tabs={[`CM(${countManagers(cm)})`, `CBH(${countManagers(cbh)})`]}
          selectedTab={tab}
          handleTabPress={onSelect}
        />
      ) : null}
      <CText
        look="subtitle"
        role="heading"
        textMessage={getText(hasTabs ? 'summary' : 'cmSummary')}
      />
      <View style={styles.figures}>
        <SummaryItem label={getText('visitsMade')} value={level?.visitsMade} />
        <SummaryItem label={getText('storesCovered')} value={level?.storesCovered} />
        <SummaryItem label={getText('avgVisitTime')} value={level?.avgVisitTime} />
      </View>
      <View style={styles.heading}>
        <CText
          look="subtitle"
          role="heading"
          textMessage={getText('bottomManagers')}
          style={styles.title}
        />
        <TextWithArrow dynamicText={getText('viewAllManager')} handleNavigation={openLists} />
      </View>
    </ManagersList>
  );
};

/** The visits of the employee's team. */
export const VisitDashBoard = () => {
  const mayAsk = useLastWeekFirst();
  const { empId, recordPeriod } = useQuestion();
  const [tab, setTab] = useFreshState(0, recordPeriod);
  const visit = useOwnVisit();
  const request = useRequest(
    'storeBeatState',
    'visitsDashboardData',
    mayAsk &&
      empId &&
      (() =>
        getDataForVisitsDashboard({
          empId,
          recordPeriod,
          role: getNewUserType() ?? '',
          stores: getLoggedInUserStoreIds() ?? [],
        })),
    [empId, recordPeriod],
  );
  const { numberOfStores, numberOfReportees = '-' } = request.data;
  return (
    <View style={styles.screen}>
      <DashboardHeader
        title={getText('dashBoardTitle')}
        stores={numberOfStores}
        reportees={numberOfReportees}
        isLoading={request.isLoading}
      />
      <View style={styles.content}>
        <Answer request={request} errorText={request.error.error_description}>
          {(dashboard) => <Summary dashboard={dashboard} tab={tab} onSelect={setTab} />}
        </Answer>
      </View>
      {request.isLoading ? null : (
        <View style={styles.buttons}>
          <VisitButton visit={visit} isOutLined buttonStyle={styles.button} />
          <CButton
            testID="visitReportsBtn"
            buttonText={getText('visitReports')}
            endIcon={Images.images.arrow.rightArrow}
            onButtonClick={openLists}
            buttonStyle={styles.button}
          />
        </View>
      )}
    </View>
  );
};

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.lightWhite },
  content: { flex: 1 },
  figures: { flexDirection: 'row', gap: 10 },
  figure: { flex: 1, alignItems: 'center', gap: 4, paddingHorizontal: 6 },
  label: { textAlign: 'center' },
  heading: { flexDirection: 'row', alignItems: 'center', gap: 12, minHeight: 44 },
  title: { flex: 1 },
  buttons: {
    flexDirection: 'row',
    gap: 12,
    paddingVertical: 12,
    paddingHorizontal: 16,
    backgroundColor: colors.white,
  },
  button: { flex: 1, width: 'auto', marginTop: 0 },
});
