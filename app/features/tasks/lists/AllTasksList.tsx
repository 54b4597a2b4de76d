import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { FloatingButton } from '@/components/buttons/FloatingButton';
import { BackTitle } from '@/components/headers/BackTitle';
import { TabItem } from '@/components/lists/TabItem';
import { feature, handleRecordUserInteractionForButtonClick } from '@/core/analytics';
import { NAVIGATION, navigate, navigateBack, useParams } from '@/core/navigation';
import { isUserGdmOrStoreManager } from '@/core/session';
import { getText } from '@/core/texts';
import { colors } from '@/core/theme';
import { useAppState } from '@/state/hooks';
import { useRequest } from '@/state/useRequest';
import { getTaskCount, type ListType } from '../state';
import { TaskList } from './TaskList';

const TABS = [
  { listType: 'received', title: getText('forMeTab'), side: 'forMe' },
  { listType: 'created', title: getText('forOthersTab'), side: 'forOthers' },
] as const;

const goBack = () => {
  handleRecordUserInteractionForButtonClick(getText('taskTitle'), getText('Back'), feature.olo);
  navigateBack();
};

const Tasks = () => {
  const { top } = useSafeAreaInsets();
  const isStoreUser = useAppState(isUserGdmOrStoreManager);
  const [listType, setListType] = useState<ListType>('received');
  const [searchText, setSearchText] = useState('');
  const { data: counts, refresh } = useRequest(
    'taskManagerState',
    'taskCountData',
    () => getTaskCount(listType, searchText),
    [searchText],
    { again: [listType] },
  );
  const [{ side }] = TABS.filter((tab) => tab.listType === listType);

  const open = (next: ListType) => {
    if (next === listType) return;
    setListType(next);
    setSearchText('');
  };

  return (
    <View style={[styles.screen, { paddingTop: top }]}>
      <BackTitle
        testID="backArrowID"
        title={getText('taskTitle')}
        look="heading"
        onPress={goBack}
        style={styles.title}
      />
      {isStoreUser ? null : (
        <View role="tablist" style={styles.tabs}>
          {TABS.map((tab) => {
            const total = counts[tab.side]?.total;
            return (
              <TabItem
                key={tab.side}
                testID={tab.side}
                title={total === undefined ? tab.title : `${tab.title} (${total})`}
                selected={tab.listType === listType}
                onPress={() => open(tab.listType)}
                customTabStyle={styles.tab}
              />
            );
          })}
        </View>
      )}
      <TaskList
        key={listType}
        listType={listType}
        count={counts[side]}
        searchText={searchText}
        onSearch={setSearchText}
        refreshCounts={refresh}
      />
      <FloatingButton onPress={() => navigate(NAVIGATION.TASK_CREATE, { from: 'task' })} />
    </View>
  );
};

/** All tasks: one's own, and for those who may give tasks to others theirs. */
export const AllTasksList = () => <Tasks key={useParams('TaskView').openedAt} />;

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.lightWhite },
  title: { minHeight: 56, paddingHorizontal: 20 },
  tabs: { flexDirection: 'row', gap: 12, marginBottom: 12, paddingHorizontal: 20 },
  tab: { flex: 1, minHeight: 44, marginBottom: 0, justifyContent: 'center' },
});
