import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useEffect, useRef, useState } from 'react';
import { ActivityIndicator, FlatList, Keyboard, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { CText } from '@/components/CText';
import { BackTitle } from '@/components/headers/BackTitle';
import { SearchBar } from '@/components/inputs/SearchBar';
import { Nothing } from '@/components/lists/Answer';
import { EmptyCheckListView } from '@/components/lists/EmptyCheckListView';
import { Touchable } from '@/components/Touchable';
import { getStore } from '@/core/store';
import { getText } from '@/core/texts';
import { colors, looks } from '@/core/theme';
import { isEmpty } from '@/core/utils';
import { RefreshControl } from '@/platform/RefreshControl';
import { useDispatch, useFields } from '@/state/hooks';
import { useRequest } from '@/state/useRequest';
import { openTarget } from './inbox';
import { NotificationListItem } from './NotificationListItem';
import {
  fetchNotificationCount,
  fetchNotificationList,
  markNotificationDelivered,
  PAGE_SIZE,
  type SystemNotification,
  sendReadAcknowledgement,
  setNotificationPageSize,
} from './state';

const SEARCH_DELAY = 500;

/** The text to search for: the last one handed in, once no other has followed for a moment. */
const useSearch = () => {
  const [next, setNext] = useState<string>();
  const [searchText, setSearchText] = useState('');
  useEffect(() => {
    if (next === undefined) return;
    // The server takes a blank for "all".
    const timer = setTimeout(() => setSearchText(next || ' '), SEARCH_DELAY);
    return () => clearTimeout(timer);
  }, [next]);
  return [searchText, setNext] as const;
};

/** Tells the server which of the notifications that the phone holds have come to it. */
const useDelivery = (pageSize: number) => {
  const dispatch = useDispatch();
  useEffect(() => {
    const { content } = getStore().getState().notificationState.notificationListData;
    const arrived = (content ?? []).flatMap(({ notificationId, recipients }) =>
      notificationId && recipients?.[0]?.acknowledgement === 'DISPATCHED' ? notificationId : [],
    );
    if (arrived.length) dispatch(markNotificationDelivered(arrived));
  }, [pageSize, dispatch]);
};

/** What the operator's systems tell the employee. */
export const NotificationComponent = () => {
  const { top } = useSafeAreaInsets();
  const dispatch = useDispatch();
  const { notificationPageSize: pageSize } = useFields('notificationState', 'notificationPageSize');
  const [searchText, search] = useSearch();
  const request = useRequest(
    'notificationState',
    'notificationListData',
    () => fetchNotificationList(0, pageSize, searchText),
    [searchText.trim()],
    { again: [pageSize, searchText] },
  );
  useDelivery(pageSize);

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
    dispatch(setNotificationPageSize(pageSize + PAGE_SIZE));
  };

  const open = useCallback(
    (notification: SystemNotification) => {
      Keyboard.dismiss();
      const { notificationId } = notification;
      if (!openTarget(notification) || !notificationId) return;
      const onDone = () => dispatch(fetchNotificationCount());
      dispatch({ ...sendReadAcknowledgement(notificationId), onDone });
    },
    [dispatch],
  );

  const { content, totalElements } = request.data;
  const isComing = request.isLoading && request.answeredAt === undefined;
  const hasFailed = !request.isLoading && !isEmpty(request.error);
  return (
    <View style={[styles.screen, { paddingTop: top }]}>
      <View testID="outerHeader">
        <BackTitle
          testID="goToHome"
          title={getText('notificationsTitle')}
          titleStyle={looks.heading}
          style={styles.title}
        />
      </View>
      <View style={styles.search}>
        <SearchBar searchBarLabel={getText('taskSerachPlaceHolder')} onSearch={search} />
      </View>
      <FlatList
        ref={list}
        testID="notificationList"
        data={content ?? []}
        keyExtractor={(_, index) => String(index)}
        renderItem={({ item }) => <NotificationListItem notification={item} onOpen={open} />}
        onContentSizeChange={(_, height) => {
          if (followsEnd.current) list.current?.scrollToOffset({ offset: height, animated: true });
        }}
        ListEmptyComponent={
          isComing || hasFailed ? (
            <Nothing request={{ ...request, isLoading: isComing }} />
          ) : (
            <EmptyCheckListView message={getText('noNotification')} />
          )
        }
        ListFooterComponent={
          (totalElements ?? 0) > pageSize ? (
            <Touchable
              testID="loadMore"
              aria-busy={request.isLoading}
              onPress={loadMore}
              style={styles.more}
            >
              {request.isLoading ? (
                <ActivityIndicator color={colors.themeColor} />
              ) : (
                <CText look="link" textMessage={getText('loadMore')} />
              )}
            </Touchable>
          ) : null
        }
        refreshControl={
          <RefreshControl
            refreshing={false}
            onRefresh={request.reload}
            tintColor={colors.themeColor}
          />
        }
        showsVerticalScrollIndicator={false}
        keyboardShouldPersistTaps="handled"
        style={styles.list}
        contentContainerStyle={styles.content}
      />
    </View>
  );
};

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.white },
  title: { minHeight: 56, paddingHorizontal: 20 },
  search: { paddingHorizontal: 20, paddingBottom: 12 },
  list: { flex: 1 },
  content: { flexGrow: 1, paddingBottom: 24 },
  more: { alignItems: 'center', justifyContent: 'center', minHeight: 56 },
});
