import { useEffect, useRef } from 'react';
import { FlatList, type FlatListProps, StyleSheet } from 'react-native';
import { pullToReload } from '@/components/lists/pullToReload';
import type { Pages } from '@/state/useRequest';
import { type InPlace, Nothing } from './Answer';
import { ListEnd } from './ListEnd';
import { useMovedRows } from './useMovedRows';
import { usePlace } from './usePlace';

/** The next page is asked for when less than this share of the list's height is left. */
const NEAR_END = 0.3;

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

  // The next page may not be asked for yet, such as during a refresh. Then it is afterwards.
  const endedAt = useRef<number>(undefined);
  useEffect(() => {
    if (endedAt.current === list.length && !isLoading && !isLoadingMore) loadMore();
  }, [list, isLoading, isLoadingMore, loadMore]);
  // The last event of a scroll may come to an earlier render.
  const reachEnd = useRef(loadMore);
  reachEnd.current = () => {
    endedAt.current = list.length;
    loadMore();
  };
  return (
    <FlatList
      ref={ref}
      onScroll={(event) => {
        onScroll(event);
        // On slow phones the list misses its end if its last rows aren't drawn yet.
        const { contentOffset, contentSize, layoutMeasurement: shown } = event.nativeEvent;
        const left = contentSize.height - contentOffset.y - shown.height;
        if (left < NEAR_END * shown.height) reachEnd.current();
      }}
      scrollEventThrottle={100}
      initialNumToRender={10}
      maxToRenderPerBatch={10}
      windowSize={11}
      showsVerticalScrollIndicator={false}
      keyboardShouldPersistTaps="handled"
      onEndReachedThreshold={NEAR_END}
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
      onEndReached={() => reachEnd.current()}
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
