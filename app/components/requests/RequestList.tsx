import { type ReactElement, type ReactNode, useState } from 'react';
import { SectionList, StyleSheet, View } from 'react-native';
import { CText } from '@/components/CText';
import { DateButton } from '@/components/dates/DateButton';
import { Guard } from '@/components/Guard';
import { SearchBar } from '@/components/inputs/SearchBar';
import { Nothing } from '@/components/lists/Answer';
import { pullToReload } from '@/components/lists/pullToReload';
import { useMovedRows } from '@/components/lists/useMovedRows';
import { AppConstants } from '@/core/constants';
import { getText, type TextKey } from '@/core/texts';
import { colors } from '@/core/theme';
import type { Requested } from '@/state/useRequest';

interface Section<Request> {
  title: string;
  data: Request[];
  /** Shown if the section is empty. */
  none: string;
}

interface Props<Request> {
  /** The status of the requests, such as "PENDING". */
  tab: string;
  /** The request that loads the list. */
  report: Requested<unknown>;
  requests: Request[];
  getKey: (request: Request) => string;
  renderRequest: (request: Request) => ReactElement;
  /** Hides the search if unset. */
  searchLabel?: string;
  matches: (request: Request, search: string) => boolean;
  /** The days that the list covers. */
  days: string;
  onChooseDays: () => void;
  /** Shown above the search, such as a total. */
  children?: ReactNode;
  /** Groups the requests into sections. By default there is one without a title. */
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

/** A list of requests with the same status, with a search and the days that it covers. */
export const RequestList = <Request,>(props: Props<Request>) => {
  const { report, requests, getKey, renderRequest, searchLabel, matches } = props;
  const { tab, days, onChooseDays, children, getSections = inOne } = props;
  const [search, setSearch] = useState('');
  const found = search ? requests.filter((request) => matches(request, search)) : requests;
  // Not those found: people who type a search expect other rows.
  useMovedRows(requests.map(getKey));
  // Shows the known requests during a refresh.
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
      renderItem={({ item }) => (
        // An invalid request must not hide the others.
        <Guard>{renderRequest(item)}</Guard>
      )}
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
      refreshControl={pullToReload(report.reload)}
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
  // Keeps the height of the sheet, whatever the list holds.
  list: { flexBasis: 0, flexGrow: 1, backgroundColor: colors.lightWhite },
  content: { flexGrow: 1, paddingHorizontal: 16, paddingBottom: 40 },
  section: { marginTop: 24 },
  none: { marginTop: 12 },
});
