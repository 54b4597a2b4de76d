import { type ListRenderItem, StyleSheet, View } from 'react-native';
import { CText } from '@/components/CText';
import { FilterPill } from '@/components/dashboards/FilterPill';
import { PagedList } from '@/components/lists/PagedList';
import { NAVIGATION, navigate } from '@/core/navigation';
import { getText } from '@/core/texts';
import { isEmpty } from '@/core/utils';
import type { Pages } from '@/state/useRequest';
import type { Listed } from './filters';

interface Props<Entry> {
  testID: string;
  list: Listed;
  /** The label of the selected filter. */
  filter: string;
  request: Pages<Entry>;
  /** The number of entries on all pages. */
  total?: number | null;
  /** The word for the entries, after their number. */
  noun: string;
  /** With fewer entries there are no more pages, whatever the server says. */
  leastForMore?: number;
  renderItem: ListRenderItem<Entry>;
}

/** A list of concerns or comments, newest first. */
export const OrderList = <Entry,>(props: Props<Entry>) => {
  const { testID, list, filter, request, total, noun, leastForMore = 0, renderItem } = props;
  const shown = request.list.length;
  // The server's total may be too high.
  const hasAll = shown < leastForMore || shown >= (total ?? Number.POSITIVE_INFINITY);
  return (
    <>
      <View style={styles.head}>
        <View style={styles.filter}>
          <FilterPill
            name={getText('dates')}
            text={filter}
            isLit
            onPress={() => navigate(NAVIGATION.DATE_FILTER, { from: list })}
          />
        </View>
        {request.isLoading || (!shown && !isEmpty(request.error)) ? null : (
          <CText
            look="caption"
            textMessage={`${getText('showingCount')} ${shown} ${getText('of')} ${shown && Math.max(total ?? 0, shown)} ${noun}`}
          />
        )}
      </View>
      <PagedList
        testID={testID}
        request={hasAll ? { ...request, loadMore: () => {} } : request}
        // Not by id: duplicate keys would leave old rows in the list.
        keyExtractor={(_, index) => String(index)}
        renderItem={renderItem}
        onEndReachedThreshold={0.1}
        errorText={getText('dataNotAvailableNow')}
        contentContainerStyle={styles.content}
      />
    </>
  );
};

const styles = StyleSheet.create({
  head: { gap: 8, paddingHorizontal: 16, paddingBottom: 8 },
  filter: { flexDirection: 'row', alignSelf: 'flex-start' },
  content: { flexGrow: 1, gap: 12, paddingTop: 4, paddingHorizontal: 16, paddingBottom: 30 },
});
