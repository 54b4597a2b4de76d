import { type ReactElement, type ReactNode, useState } from 'react';
import { SectionList, StyleSheet, View } from 'react-native';
import { CText } from '@/components/CText';
import { DateButton } from '@/components/dates/DateButton';
import { SearchBar } from '@/components/inputs/SearchBar';
import { Nothing } from '@/components/lists/Answer';
import { AppConstants } from '@/core/constants';
import { getText, type TextKey } from '@/core/texts';
import { colors } from '@/core/theme';
import { RefreshControl } from '@/platform/RefreshControl';
import type { Requested } from '@/state/useRequest';

interface Section<Request> {
  title: string;
  data: Request[];
  /** What stands there while it is empty. */
  none: string;
}

interface Props<Request> {
  /** How the requests stand, such as "PENDING". */
  tab: string;
  /** The request to the server behind the list. */
  report: Requested<unknown>;
  requests: Request[];
  getKey: (request: Request) => string;
  renderRequest: (request: Request) => ReactElement;
  /** Without it nobody can search. */
  searchLabel?: string;
  matches: (request: Request, search: string) => boolean;
  /** The days that the requests are of. */
  days: string;
  onChooseDays: () => void;
  /** Above the search, such as a total. */
  children?: ReactNode;
  /** In place of a single section without a title. */
  getSections?: (requests: Request[]) => Section<Request>[];
}

const { REQ_PENDING, REQ_APPROVED, REQ_REJECT, REQ_FAILED } = AppConstants;

const EMPTY: Record<string, TextKey> = {
  [REQ_PENDING]: 'noPendingRequest',
  [REQ_APPROVED]: 'noActiveRequest',
  [REQ_REJECT]: 'noRejectedRequest',
  [REQ_FAILED]: 'noFailedRequest',
};

const inOne = <Request,>(data: Request[]): Section<Request>[] => [{ title: '', data, none: '' }];

/** The requests of stores that stand alike, with search and the days that they are of. */
export const RequestList = <Request,>(props: Props<Request>) => {
  const { report, requests, getKey, renderRequest, searchLabel, matches } = props;
  const { tab, days, onChooseDays, children, getSections = inOne } = props;
  const [search, setSearch] = useState('');
  const found = search ? requests.filter((request) => matches(request, search)) : requests;
  // A look at what is known already shows it until there is news.
  const isComing = report.isLoading && report.answeredAt === undefined;

  return (
    <SectionList
      testID="requestList"
      ListHeaderComponent={
        <View style={styles.tools}>
          {children}
          {searchLabel ? <SearchBar searchBarLabel={searchLabel} onSearch={setSearch} /> : null}
          <DateButton days={days} onPress={onChooseDays} />
        </View>
      }
      sections={isComing || !found.length ? [] : getSections(found)}
      keyExtractor={getKey}
      renderItem={({ item }) => renderRequest(item)}
      renderSectionHeader={({ section: { title } }) =>
        title ? (
          <CText look="subtitle" role="heading" textMessage={title} style={styles.section} />
        ) : null
      }
      renderSectionFooter={({ section: { data, none } }) =>
        data.length || !none ? null : <CText look="hint" textMessage={none} style={styles.none} />
      }
      ListEmptyComponent={
        <Nothing request={{ ...report, isLoading: isComing }} emptyText={getText(EMPTY[tab])} />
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
  );
};

const styles = StyleSheet.create({
  tools: {
    gap: 4,
    marginHorizontal: -16,
    padding: 16,
    paddingBottom: 4,
    backgroundColor: colors.white,
  },
  // The sheet keeps its height, whatever the list holds.
  list: { flexBasis: 0, flexGrow: 1, backgroundColor: colors.lightWhite },
  content: { flexGrow: 1, paddingHorizontal: 16, paddingBottom: 40 },
  section: { marginTop: 24 },
  none: { marginTop: 12 },
});
