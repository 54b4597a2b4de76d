import { useEffect, useRef } from 'react';
import { FlatList, type FlatListProps, StyleSheet } from 'react-native';
import { pullToReload } from '@/components/lists/pullToReload';
import type { Pages } from '@/state/useRequest';
import { type InPlace, Nothing } from './Answer';
import { ListEnd } from './ListEnd';
import { useMovedRows } from './useMovedRows';
import { usePlace } from './usePlace';

interface Props<Entry> extends Omit<FlatListProps<Entry>, 'data'>, InPlace {
  request: Pages<Entry>;
}

/** A list that loads page by page. Pulling it reloads it. Rows should be memoised. */
export const PagedList = <Entry,>({
  request,
  emptyText,
  errorText,
  loader,
  failure,
  contentContainerStyle,
  ...rest
}: Props<Entry>) => {
  const { list, isLoading, isLoadingMore, error, reload, loadMore, retryMore } = request;
  const height = useRef(0);
  const { ref, onScroll, restore } = usePlace(request);
  const { keyExtractor = (_, place) => String(place) } = rest;
  useMovedRows(list.map(keyExtractor));

  // The list tells its end only once. If a refresh was under way then, or comes in between, the next
  // page is still missing.
  const endedAt = useRef<number>(undefined);
  useEffect(() => {
    if (endedAt.current === list.length && !isLoading && !isLoadingMore) loadMore();
  }, [list, isLoading, isLoadingMore, loadMore]);
  return (
    <FlatList
      ref={ref}
      onScroll={onScroll}
      scrollEventThrottle={100}
      initialNumToRender={10}
      maxToRenderPerBatch={10}
      windowSize={11}
      showsVerticalScrollIndicator={false}
      keyboardShouldPersistTaps="handled"
      onEndReachedThreshold={0.3}
      {...rest}
      // Loads more until the list can be scrolled; otherwise its end is never reached.
      onLayout={({ nativeEvent }) => {
        height.current = nativeEvent.layout.height;
      }}
      onContentSizeChange={(_, needed) => {
        restore(needed - height.current);
        if (needed < height.current) loadMore();
      }}
      contentContainerStyle={[contentContainerStyle, !isLoading && list.length > 0 && styles.full]}
      data={isLoading ? [] : list}
      onEndReached={() => {
        endedAt.current = list.length;
        loadMore();
      }}
      refreshControl={pullToReload(reload)}
      ListEmptyComponent={<Nothing {...{ request, emptyText, errorText, loader, failure }} />}
      ListFooterComponent={
        list.length && !isLoading ? (
          <ListEnd isLoading={isLoadingMore} error={error} onRetry={retryMore} />
        ) : null
      }
    />
  );
};

const styles = StyleSheet.create({ full: { flexGrow: 0 } });
