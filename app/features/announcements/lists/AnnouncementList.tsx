import { useCallback, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { SearchBar } from '@/components/inputs/SearchBar';
import { GrowingList } from '@/components/lists/GrowingList';
import { Announcements } from '@/core/constants/shared';
import { NAVIGATION, navigate } from '@/core/navigation';
import { getText } from '@/core/texts';
import { useDispatch, useFields } from '@/state/hooks';
import { useRequest } from '@/state/useRequest';
import type { Announcement } from '../records';
import {
  fetchCreatedAnnouncements,
  fetchReceivedAnnouncements,
  setCreatedPageSize,
  setReceivedPageSize,
} from '../state';
import { CreatedAnnouncement, ReceivedAnnouncement } from './AnnouncementCard';

const LISTS = {
  received: {
    data: 'announcementsReceivedData',
    size: 'receivedPageSize',
    ask: fetchReceivedAnnouncements,
    setSize: setReceivedPageSize,
  },
  created: {
    data: 'announcementsCreatedData',
    size: 'createdPageSize',
    ask: fetchCreatedAnnouncements,
    setSize: setCreatedPageSize,
  },
} as const;
export type ListType = keyof typeof LISTS;

const { PageSize } = Announcements;

interface Props {
  listType: ListType;
  testID: string;
}

/** The received or created announcements, newest first, with a search. */
export const AnnouncementList = ({ listType, testID }: Props) => {
  const { data, size, ask, setSize } = LISTS[listType];
  const dispatch = useDispatch();
  const { [size]: pageSize } = useFields('announementsState', size);
  const [searchText, setSearchText] = useState('');
  const request = useRequest(
    'announementsState',
    data,
    () => ask(pageSize, searchText),
    [searchText],
    { atFocus: true, again: [pageSize] },
  );
  /** Marks the announcement as read before the server does. */
  const [openedId, setOpenedId] = useState<number>();

  const search = (text: string) => {
    setSearchText(text);
    if (!text) dispatch(setSize(PageSize));
  };
  const open = useCallback((requestedData: Announcement) => {
    setOpenedId(requestedData.notificationId);
    navigate(NAVIGATION.VIEWANNOUNCEMENT, { requestedData });
  }, []);
  const renderItem = useCallback(
    ({ item }: { item: Announcement }) =>
      listType === 'received' ? (
        <ReceivedAnnouncement
          announcement={item}
          isOpened={item.notificationId === openedId}
          onOpen={open}
        />
      ) : (
        <CreatedAnnouncement announcement={item} onOpen={open} />
      ),
    [listType, openedId, open],
  );

  return (
    <View testID={testID} style={styles.part}>
      <SearchBar searchBarLabel={getText('searchByTitleDesc')} onSearch={search} />
      <GrowingList
        request={request}
        pageSize={pageSize}
        onMore={() => dispatch(setSize(pageSize + PageSize))}
        emptyText={getText('NoAnnouncementFound')}
        keyExtractor={({ notificationId }, index) => String(notificationId ?? `no id ${index}`)}
        renderItem={renderItem}
        style={styles.list}
        contentContainerStyle={styles.content}
      />
    </View>
  );
};

const styles = StyleSheet.create({
  part: { flex: 1, gap: 4, paddingHorizontal: 20 },
  // Leaves space for the cards' shadows.
  list: { flex: 1, marginHorizontal: -20 },
  // Leaves space for the create button below the last card.
  content: { flexGrow: 1, gap: 14, paddingTop: 10, paddingHorizontal: 20, paddingBottom: 110 },
});
