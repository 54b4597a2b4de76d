import { ReportHeader } from '@/components/headers/ReportHeader';
import { TabBar } from '@/components/lists/TabBar';
import { RequestList } from '@/components/requests/RequestList';
import { goBack } from '@/components/sheets/goBack';
import { ScreenContainerHOC } from '@/components/sheets/ScreenContainerHOC';
import { useFreshState } from '@/components/useFreshState';
import { useTabVisits } from '@/components/useTabVisits';
import { AppConstants } from '@/core/constants';
import { NAVIGATION, navigate } from '@/core/navigation';
import { getText } from '@/core/texts';
import { useFields } from '@/state/hooks';
import type { OloRequest } from '../records';
import { makeApprovedReportList, showTodayDate } from '../rules';
import { ReportEntry } from './ReportEntry';
import { useReport } from './useReport';

const { DM, CORPORATE, INV_CHANNEL_OLO: type } = AppConstants;
const { REQ_PENDING, REQ_APPROVED, REQ_REJECT } = AppConstants;

const TABS = {
  [getText('pendingTab')]: REQ_PENDING,
  [getText('approvedTab')]: REQ_APPROVED,
  [getText('rejectedTab')]: REQ_REJECT,
} as const;

const matches = ({ requestId, storeId }: OloRequest, search: string) =>
  String(requestId).includes(search) ||
  String(storeId).toLowerCase().includes(search.toLowerCase());

const getApprovedSections = (requests: OloRequest[]) => {
  const [running, ended] = makeApprovedReportList(requests);
  return [
    { ...running, title: '', none: getText('noActiveRequest') },
    { ...ended, none: getText('noCompletedRequest') },
  ];
};

/** The requests of the employee's stores by status. */
export const ViewReports = () => {
  const report = useReport();
  const { userType } = useFields('homeState', 'userType');
  const { initialRoute, selectedDates } = useFields(
    'OLOReportsState',
    'initialRoute',
    'selectedDates',
  );
  // A push message may select a tab while the list is open.
  const [title, setTitle] = useFreshState(initialRoute.title, initialRoute);
  const tab = TABS[title];
  useTabVisits(title);

  return (
    <ScreenContainerHOC flexValue={0.1} isControlledNavigation onClosePress={goBack}>
      <ReportHeader
        title={getText('requestList')}
        onFilter={() => navigate(NAVIGATION.FILTER, { type })}
      />
      <TabBar tabs={Object.keys(TABS)} selected={title} onSelect={setTitle} />
      <RequestList
        key={title}
        tab={tab}
        report={report}
        requests={report.data[tab]}
        getKey={({ requestId, actions }) => `${requestId}${actions?.[0]?.action}`}
        renderRequest={(request) => <ReportEntry request={request} />}
        searchLabel={userType === DM || userType === CORPORATE ? getText('searchBy') : undefined}
        matches={matches}
        days={showTodayDate(selectedDates)}
        onChooseDays={() => navigate(NAVIGATION.FILTER_CALENDAR, { type })}
        getSections={tab === REQ_APPROVED ? getApprovedSections : undefined}
      />
    </ScreenContainerHOC>
  );
};
