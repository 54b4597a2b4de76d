import { useEffect, useState } from 'react';
import { SectionList, StyleSheet, View } from 'react-native';
import { CText } from '@/components/CText';
import { ReportHeader } from '@/components/headers/ReportHeader';
import { SearchBar } from '@/components/inputs/SearchBar';
import { Nothing } from '@/components/lists/Answer';
import { TabBar } from '@/components/lists/TabBar';
import { ScreenContainerHOC } from '@/components/sheets/ScreenContainerHOC';
import { recordClick } from '@/core/analytics';
import { AppConstants } from '@/core/constants';
import { NAVIGATION, navigate, navigateBack } from '@/core/navigation';
import { getText } from '@/core/texts';
import { colors } from '@/core/theme';
import { RefreshControl } from '@/platform/RefreshControl';
import { useFields } from '@/state/hooks';
import type { OloRequest } from '../records';
import { getErrorMessage, makeApprovedReportList } from '../report';
import { DateButton } from './DateButton';
import { ReportEntry } from './ReportEntry';
import { useReport } from './useReport';

const { DM, CORPORATE, INV_CHANNEL_OLO, REQ_PENDING, REQ_APPROVED, REQ_REJECT } = AppConstants;

const TABS = {
  [getText('pendingTab')]: REQ_PENDING,
  [getText('approvedTab')]: REQ_APPROVED,
  [getText('rejectedTab')]: REQ_REJECT,
} as const;

const matches =
  (search: string) =>
  ({ requestId, storeId }: OloRequest) =>
    String(requestId).includes(search) ||
    String(storeId).toLowerCase().includes(search.toLowerCase());

const getSections = (tab: string, requests: OloRequest[]) => {
  if (tab !== REQ_APPROVED) return [{ title: '', data: requests, none: '' }];
  const [running, ended] = makeApprovedReportList(requests);
  return [
    { ...running, title: '', none: getText('noActiveRequest') },
    { ...ended, none: getText('noCompletedRequest') },
  ];
};

interface Props {
  tab: (typeof TABS)[string];
  report: ReturnType<typeof useReport>;
}

const Requests = ({ tab, report }: Props) => {
  const { userType } = useFields('homeState', 'userType');
  const [search, setSearch] = useState('');
  const requests = report.data[tab].filter(matches(search));
  // A look at what is known already shows it until there is news.
  const isComing = report.isLoading && report.answeredAt === undefined;

  return (
    <>
      <View style={styles.tools}>
        {userType === DM || userType === CORPORATE ? (
          <SearchBar searchBarLabel={getText('searchBy')} onSearch={setSearch} />
        ) : null}
        <DateButton />
      </View>
      <SectionList
        testID="requestList"
        sections={isComing || !requests.length ? [] : getSections(tab, requests)}
        keyExtractor={({ requestId, actions }) => `${requestId}${actions?.[0]?.action}`}
        renderItem={({ item }) => <ReportEntry request={item} />}
        renderSectionHeader={({ section: { title } }) =>
          title ? (
            <CText look="subtitle" role="heading" textMessage={title} style={styles.section} />
          ) : null
        }
        renderSectionFooter={({ section: { data, none } }) =>
          data.length || !none ? null : <CText look="hint" textMessage={none} style={styles.none} />
        }
        ListEmptyComponent={
          <Nothing request={{ ...report, isLoading: isComing }} emptyText={getErrorMessage(tab)} />
        }
        refreshControl={
          <RefreshControl
            refreshing={false}
            onRefresh={report.reload}
            tintColor={colors.themeColor}
          />
        }
        stickySectionHeadersEnabled={false}
        showsVerticalScrollIndicator={false}
        keyboardShouldPersistTaps="handled"
        style={styles.list}
        contentContainerStyle={styles.content}
      />
    </>
  );
};

/** The requests of the user's stores by how they stand. */
export const ViewReports = () => {
  const report = useReport();
  const { initialRoute } = useFields('OLOReportsState', 'initialRoute');
  const [title, setTitle] = useState(initialRoute.title);
  // A push may lead to a tab while the list is open.
  useEffect(() => setTitle(initialRoute.title), [initialRoute]);

  const close = () => {
    recordClick(getText('Back'));
    navigateBack();
  };

  return (
    <ScreenContainerHOC flexValue={0.1} isControlledNavigation onClosePress={close}>
      <ReportHeader
        title={getText('requestList')}
        onFilter={() => navigate(NAVIGATION.FILTER, { type: INV_CHANNEL_OLO })}
      />
      <TabBar tabs={Object.keys(TABS)} selected={title} onSelect={setTitle} />
      <Requests key={title} tab={TABS[title]} report={report} />
    </ScreenContainerHOC>
  );
};

const styles = StyleSheet.create({
  tools: { gap: 4, paddingVertical: 12, paddingBottom: 4, paddingHorizontal: 16 },
  // The sheet keeps its height, whatever the list holds.
  list: { flexBasis: 0, flexGrow: 1, backgroundColor: colors.lightWhite },
  content: { flexGrow: 1, paddingHorizontal: 16, paddingBottom: 40 },
  section: { marginTop: 24 },
  none: { marginTop: 12 },
});
