import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useRef } from 'react';
import { FlatList, type FlatListProps, StyleSheet } from 'react-native';
import { CText } from '@/components/CText';
import { Touchable } from '@/components/Touchable';
import { getText } from '@/core/texts';
import { colors } from '@/core/theme';
import { isEmpty } from '@/core/utils';
import { RefreshControl } from '@/platform/RefreshControl';
import type { Requested } from '@/state/useRequest';
import { Nothing } from './Answer';
import { EmptyCheckListView } from './EmptyCheckListView';
import { ListEnd } from './ListEnd';

interface Props<Entry> extends Omit<FlatListProps<Entry>, 'data'> {
  request: Requested<{ content?: Entry[] | null; totalElements?: number | null }>;
  /** How many entries were asked for. */
  pageSize: number;
  /** People want to see more than that. */
  onMore: () => void;
  /** What stands there when the server has nothing. */
  emptyText: string;
  /** In place of the usual words about an error. */
  errorText?: string;
}

/** A list that is always asked for from its first entry on, and for more of it at a tap. */
export const GrowingList = <Entry,>({
  request,
  pageSize,
  onMore,
  emptyText,
  errorText,
  ...rest
}: Props<Entry>) => {
  const { isLoading, error, reload } = request;
  const entries = request.data.content ?? [];
  const total = request.data.totalElements ?? 0;
  const isGrowing = entries.length < Math.min(pageSize, total);

  const list = useRef<FlatList>(null);
  // More entries were asked for: the list moves on to them.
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
      onContentSizeChange={(_, height) => {
        if (followsEnd.current) list.current?.scrollToOffset({ offset: height, animated: true });
      }}
      refreshControl={
        <RefreshControl refreshing={false} onRefresh={reload} tintColor={colors.themeColor} />
      }
      ListEmptyComponent={
        isLoading || !isEmpty(error) ? (
          <Nothing request={request} errorText={errorText} />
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
