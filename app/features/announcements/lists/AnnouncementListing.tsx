import { useState } from 'react';
import { ListScreen } from '@/components/lists/ListScreen';
import { AppConstants } from '@/core/constants';
import { NAVIGATION, navigate, useParams } from '@/core/navigation';
import { getText } from '@/core/texts';
import { useFields } from '@/state/hooks';
import { AnnouncementList, type ListType } from './AnnouncementList';

const TITLES: Record<ListType, string> = {
  received: getText('announcementTabReceived'),
  created: getText('announcementTabCreated'),
};

const TABS = (Object.keys(TITLES) as ListType[]).map((listType) => ({
  listType,
  title: TITLES[listType],
  testID: `${TITLES[listType]}_tab`,
}));

const Lists = ({ first = 'received' }: { first?: ListType }) => {
  const { userType } = useFields('homeState', 'userType');
  const [listType, setListType] = useState(first);
  const canCreate = userType !== AppConstants.GDM;
  return (
    <ListScreen
      title={getText('announcementTitle')}
      titleID="anncHeader"
      tabs={canCreate ? TABS : []}
      selected={listType}
      onSelect={setListType}
      onCreate={canCreate ? () => navigate(NAVIGATION.CREATEANNOUNCEMENTS) : undefined}
    >
      <AnnouncementList
        key={listType}
        listType={listType}
        testID={canCreate ? TITLES[listType] : 'AnnouncementReceivedList'}
      />
    </ListScreen>
  );
};

/** Only the employee's own announcements. */
export const CreatedAnnouncementList = () => (
  <ListScreen
    title={getText('announcementTitle')}
    titleID="anncHeader"
    onCreate={() => navigate(NAVIGATION.CREATEANNOUNCEMENTS)}
  >
    <AnnouncementList listType="created" testID={TITLES.created} />
  </ListScreen>
);

/** The received announcements; for those who may create some, also their own. */
export const AnnouncementListing = () => {
  const { openedAt, listType } = useParams('AnnouncementListing');
  return <Lists key={openedAt} first={listType} />;
};
