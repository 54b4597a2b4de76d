import { StyleSheet, View } from 'react-native';
import { OloHWButton } from '@/components/buttons/OloHWButton';
import { Card } from '@/components/Card';
import { CText } from '@/components/CText';
import { Answer } from '@/components/lists/Answer';
import { QuickRow } from '@/components/lists/QuickRow';
import { useAtTime } from '@/components/useClock';
import { NAVIGATION, navigate } from '@/core/navigation';
import { getLoggedInEmpId, isUserCmAndAbove } from '@/core/session';
import { getText } from '@/core/texts';
import { colors } from '@/core/theme';
import { useAppState } from '@/state/hooks';
import { useRequest } from '@/state/useRequest';
import type { Announcement } from './records';
import { fetchAnnouncementCount, fetchQuickViewAnnouncements } from './state';
import { formatTimeDifference } from './texts';

const MOST = 3;

interface RowProps {
  announcement: Announcement;
  /** Also shows the sender. */
  isFull: boolean;
}

const Row = ({ announcement, isFull }: RowProps) => {
  const { message, sender, createdDateTime } = announcement;
  const time = useAtTime((now) => formatTimeDifference(createdDateTime, now));
  return (
    <QuickRow
      testID="quickAnnouncement"
      title={message?.title || 'NA'}
      subtitle={isFull ? `${getText('by')} ${sender?.name || 'NA'}` : undefined}
      time={time}
      color={message?.isMandatory ? colors.red : colors.themeColor}
      onPress={() => navigate(NAVIGATION.VIEWANNOUNCEMENT, { requestedData: announcement })}
    />
  );
};

/** The latest announcements on the home screen, with the number of unread ones. */
export const Announcements = () => <Newest canCreate={useAppState(isUserCmAndAbove)} />;

/** The same for the old home. */
export const LatestAnnouncements = () => <Newest isFull />;

const Newest = ({ canCreate = false, isFull = false }) => {
  const about = [getLoggedInEmpId()];
  const options = { atFocus: true };
  const request = useRequest(
    'announementsState',
    'quickViewData',
    fetchQuickViewAnnouncements,
    about,
    options,
  );
  useRequest('announementsState', 'announcementCount', fetchAnnouncementCount, about, options);

  return (
    <Card testID="announcementsCard" style={styles.card}>
      <View style={styles.header}>
        <CText
          look="strong"
          role="heading"
          testID="announcementHeaderTitle"
          textMessage={getText('announcementHomeWidgetTitle')}
          style={styles.title}
        />
        <View style={styles.links}>
          {canCreate ? (
            <OloHWButton
              testID="createAnnouncementBtn"
              label={`+${getText('createNew')}`}
              onPress={() => navigate(NAVIGATION.CREATEANNOUNCEMENTS)}
            />
          ) : null}
          <OloHWButton
            testID="viewAllBtn"
            label={getText('viewAll')}
            displayIcon
            onPress={() => navigate(NAVIGATION.ANNOUNCEMENTLIST)}
          />
        </View>
      </View>
      <Answer
        request={request}
        stays
        isNothing={({ content }) => !content?.length}
        emptyText={getText('noAnncAvailable')}
      >
        {({ content = [] }) => (
          <View style={styles.list}>
            {content.slice(0, MOST).map((announcement) => (
              <Row key={announcement.notificationId} announcement={announcement} isFull={isFull} />
            ))}
          </View>
        )}
      </Answer>
    </Card>
  );
};

const styles = StyleSheet.create({
  card: { gap: 14, marginHorizontal: 16, paddingVertical: 16, paddingHorizontal: 20 },
  // On small phones the links stand below the title.
  header: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 16 },
  title: { flexGrow: 1, letterSpacing: 1 },
  links: { flexDirection: 'row', gap: 16 },
  list: { gap: 8 },
});
