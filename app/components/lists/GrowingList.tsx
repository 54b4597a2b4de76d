import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useRef } from 'react';
import { FlatList, type FlatListProps, StyleSheet } from 'react-native';
import { CText } from '@/components/CText';
import { pullToReload } from '@/components/lists/pullToReload';
import { Touchable } from '@/components/Touchable';
import { getText } from '@/core/texts';
import { isEmpty } from '@/core/utils';
import type { Requested } from '@/state/useRequest';
import { Nothing } from './Answer';
import { EmptyCheckListView } from './EmptyCheckListView';
import { ListEnd } from './ListEnd';
import { useMovedRows } from './useMovedRows';

interface Props<Entry> extends Omit<FlatListProps<Entry>, 'data'> {
  request: Requested<{ content?: Entry[] | null; totalElements?: number | null }>;
  /** The number of requested entries. */
  pageSize: number;
  /** Requests more entries. */
  onMore: () => void;
  /** Shown if the server has no entries. */
  emptyText: string;
}

/** A list without pages: "more" requests all entries again, and some more. */
export const GrowingList = <Entry,>({
  request,
  pageSize,
  onMore,
  emptyText,
  ...rest
}: Props<Entry>) => {
  const { isLoading, error, reload } = request;
  const entries = request.data.content ?? [];
  const total = request.data.totalElements ?? 0;
  const isGrowing = entries.length < Math.min(pageSize, total);

  const { keyExtractor = (_, place) => String(place) } = rest;
  useMovedRows(entries.map(keyExtractor));

  const list = useRef<FlatList>(null);
  // Scrolls to the new entries after "more".
  const followsEnd = useRef(false);
  useFocusEffect(
    useCallback(() => {
      followsEnd.current = false;
    }, []),
  );
  const loadMore = () => {
    followsEnd.current = true;
    onMore();
  };

  const getEnd = () => {
    if (entries.length === 0) return null;
    if ((isGrowing && isLoading) || !isEmpty(error)) {
      return <ListEnd isLoading={isLoading} error={error} onRetry={reload} />;
    }
    return total > pageSize ? (
      <Touchable testID="loadMore" onPress={loadMore} style={styles.more}>
        <CText look="link" textMessage={getText('loadMore')} style={styles.link} />
      </Touchable>
    ) : null;
  };

  return (
    <FlatList
      ref={list}
      showsVerticalScrollIndicator={false}
      keyboardShouldPersistTaps="handled"
      {...rest}
      data={entries}
      onScrollBeginDrag={() => {
        followsEnd.current = false;
      }}
      onContentSizeChange={(_, height) => {
        if (followsEnd.current) list.current?.scrollToOffset({ offset: height, animated: true });
      }}
      refreshControl={pullToReload(reload)}
      ListEmptyComponent={
        isLoading || !isEmpty(error) ? (
          <Nothing request={request} />
        ) : (
          <EmptyCheckListView message={emptyText} />
        )
      }
      ListFooterComponent={getEnd()}
    />
  );
};

const styles = StyleSheet.create({
  more: { alignItems: 'center', justifyContent: 'center', minHeight: 56 },
  link: { textDecorationLine: 'underline' },
});
