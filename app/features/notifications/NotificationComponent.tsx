import { useCallback, useEffect, useState } from 'react';
import { Keyboard, StyleSheet, View } from 'react-native';
import { BackTitle } from '@/components/headers/BackTitle';
import { SearchBar } from '@/components/inputs/SearchBar';
import { useSettled } from '@/components/inputs/useSettled';
import { GrowingList } from '@/components/lists/GrowingList';
import { Screen } from '@/components/Screen';
import { getStore } from '@/core/store';
import { getText } from '@/core/texts';
import { colors } from '@/core/theme';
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

/** Confirms the delivery of the loaded notifications. */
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

/** The inbox with notifications from the operator's systems. */
export const NotificationComponent = () => {
  const dispatch = useDispatch();
  const { notificationPageSize: pageSize } = useFields('notificationState', 'notificationPageSize');
  const [typed, search] = useState<string>();
  const searched = useSettled(typed);
  // A cleared search sends a space, which the server treats as "all".
  const searchText = searched === '' ? ' ' : (searched ?? '');
  const request = useRequest(
    'notificationState',
    'notificationListData',
    () => fetchNotificationList(0, pageSize, searchText),
    [searchText.trim()],
    { again: [pageSize, searchText] },
  );
  useDelivery(pageSize);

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

  return (
    <Screen color={colors.white}>
      <View testID="outerHeader">
        <BackTitle
          testID="goToHome"
          title={getText('notificationsTitle')}
          look="heading"
          style={styles.title}
        />
      </View>
      <View style={styles.search}>
        <SearchBar searchBarLabel={getText('taskSerachPlaceHolder')} onSearch={search} />
      </View>
      <GrowingList
        testID="notificationList"
        request={request}
        pageSize={pageSize}
        onMore={() => dispatch(setNotificationPageSize(pageSize + PAGE_SIZE))}
        emptyText={getText('noNotification')}
        keyExtractor={(_, index) => String(index)}
        renderItem={({ item }) => <NotificationListItem notification={item} onOpen={open} />}
        style={styles.list}
        contentContainerStyle={styles.content}
      />
    </Screen>
  );
};

const styles = StyleSheet.create({
  title: { minHeight: 56, paddingHorizontal: 20 },
  search: { paddingHorizontal: 20, paddingBottom: 12 },
  list: { flex: 1 },
  content: { flexGrow: 1, paddingBottom: 24 },
});
