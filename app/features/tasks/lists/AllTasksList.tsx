/*
 * Shows the screen with all tasks, divided into received and created ones. The tab and the search
 * text are kept here because both the counts in the tab titles and the list below depend on them.
 * Changing the tab remounts the list through its key, and a new openedAt remounts the whole
 * screen, which resets tab and search.
 */
import { useState } from 'react';
import { ListScreen } from '@/components/lists/ListScreen';
import { feature, handleRecordUserInteractionForButtonClick } from '@/core/analytics';
import { NAVIGATION, navigate, navigateBack, useParams } from '@/core/navigation';
import { isUserGdmOrStoreManager } from '@/core/session';
import { getText } from '@/core/texts';
import { useAppState } from '@/state/hooks';
import { useRequest } from '@/state/useRequest';
import { getTaskCount, type ListType } from '../state';
import { TaskList } from './TaskList';

/**
 * Here side is the key of the counts in the answer and also the test ID of the tab.
 */
const TABS = [
  { listType: 'received', title: getText('forMeTab'), side: 'forMe' },
  { listType: 'created', title: getText('forOthersTab'), side: 'forOthers' },
] as const;

const goBack = () => {
  handleRecordUserInteractionForButtonClick(getText('taskTitle'), getText('Back'), feature.olo);
  navigateBack();
};

const Tasks = () => {
  // These users see no tabs, so they stay on the received tasks that listType starts with.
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
  // The destructuring needs a match, so every list type must have an entry in TABS, even while no
  // tabs are shown.
  const [{ side }] = TABS.filter((tab) => tab.listType === listType);

  const open = (next: ListType) => {
    // Without this, pressing the current tab would clear the search text.
    if (next === listType) return;
    setListType(next);
    // The key resets only what TaskList holds itself; the search text lives here and has to be
    // cleared by hand.
    setSearchText('');
  };

  const tabs = TABS.map((tab) => {
    // The total is undefined until it is known, and the title then stands alone. A total of 0 is
    // shown as "(0)".
    const total = counts[tab.side]?.total;
    const title = total === undefined ? tab.title : `${tab.title} (${total})`;
    return { listType: tab.listType, title, testID: tab.side };
  });

  return (
    <ListScreen
      title={getText('taskTitle')}
      titleID="backArrowID"
      onBack={goBack}
      tabs={isStoreUser ? [] : tabs}
      selected={listType}
      onSelect={open}
      onCreate={() => navigate(NAVIGATION.TASK_CREATE, { from: 'task' })}
    >
      <TaskList
        key={listType}
        listType={listType}
        count={counts[side]}
        searchText={searchText}
        onSearch={setSearchText}
        refreshCounts={refresh}
      />
    </ListScreen>
  );
};

/** The received tasks; for those who may create some, also their own. */
export const AllTasksList = () => <Tasks key={useParams('TaskView').openedAt} />;
