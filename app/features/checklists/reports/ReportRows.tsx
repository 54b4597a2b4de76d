/*
 * Draws the searchable list of a report whose request belongs to the caller. The caller also
 * supplies the rows, their look and the search function, so the same list serves checklists and
 * stores. The typed text is kept here and filters the rows on each render, and the count in the
 * header follows the filtered rows.
 */
import { type ReactElement, type ReactNode, useState } from 'react';
import { FlatList, StyleSheet, View } from 'react-native';
import { CText } from '@/components/CText';
import { SearchBar } from '@/components/inputs/SearchBar';
import { Nothing } from '@/components/lists/Answer';
import { EmptyCheckListView } from '@/components/lists/EmptyCheckListView';
import { pullToReload } from '@/components/lists/pullToReload';
import { getText } from '@/core/texts';
import { colors } from '@/core/theme';
import { isEmpty } from '@/core/utils';
import type { Requested } from '@/state/useRequest';
import type { ReportRow } from '../records';
import { ShowCount } from '../reportRules';

interface Props {
  /**
   * Read only for its state and for reloading. The rows come separately, because a caller may pick
   * one of several lists from the answer.
   */
  request: Requested<unknown>;
  rows: ReportRow[] | null | undefined;
  renderRow: (row: ReportRow) => ReactElement;
  /**
   * Also called with an empty text, for which it has to return all rows.
   */
  search: (text: string, rows: ReportRow[]) => ReportRow[];
  searchLabel?: string;
  /** Shown beside the count. */
  children?: ReactNode;
}

/** The checklists or stores of a report, with a count and a search. */
export const ReportRows = (props: Props) => {
  const { request, rows, renderRow, search, searchLabel, children } = props;
  // Lasts as long as the component, so a caller that changes the `key` starts with an empty
  // search.
  const [text, setText] = useState('');
  const { isLoading, error, reload } = request;
  const isAnswered = !isLoading && isEmpty(error);
  // Before an answer, or after an error, given rows are ignored and the count shows "-" instead of
  // 0. Null rows in an answer count as an empty list and lead to the "dataNotFound" message.
  const found = isAnswered ? search(text, rows ?? []) : [];
  return (
    <FlatList
      testID="reportRows"
      data={found}
      keyExtractor={({ id }, index) => `${id}#${index}`}
      renderItem={({ item }) => renderRow(item)}
      ListHeaderComponent={
        <View style={styles.tools}>
          <SearchBar onSearch={setText} searchBarLabel={searchLabel} />
          <View style={styles.line}>
            <CText
              testID="reportCount"
              look="strong"
              textMessage={isAnswered ? ShowCount(found) : `${getText('Total')} -`}
            />
            {children}
          </View>
        </View>
      }
      ListEmptyComponent={
        isAnswered ? (
          <EmptyCheckListView message={getText('dataNotFound')} />
        ) : (
          <Nothing request={request} />
        )
      }
      refreshControl={pullToReload(reload)}
      showsVerticalScrollIndicator={false}
      keyboardShouldPersistTaps="handled"
      style={styles.list}
      contentContainerStyle={styles.content}
    />
  );
};

const styles = StyleSheet.create({
  tools: { marginHorizontal: -16, padding: 16, paddingBottom: 4, backgroundColor: colors.white },
  line: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    minHeight: 44,
  },
  // Keeps the height of the sheet, whatever the list holds.
  list: { flexBasis: 0, flexGrow: 1, backgroundColor: colors.lightWhite },
  content: { flexGrow: 1, paddingHorizontal: 16, paddingBottom: 40 },
});
