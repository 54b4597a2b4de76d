import { memo, type ReactNode } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { type CardButton, CardButtons } from '@/components/buttons/CardButtons';
import { Card } from '@/components/Card';
import { CText } from '@/components/CText';
import { Touchable } from '@/components/Touchable';
import { useAtTime } from '@/components/useClock';
import { NAVIGATION, navigate } from '@/core/navigation';
import { getText } from '@/core/texts';
import { colors, Images } from '@/core/theme';
import { fontScaling } from '@/core/utils';
import { MandatoryBadge } from '../MandatoryBadge';
import type { Announcement } from '../records';
import { formatTimeDifference, getAttachmentCountText } from '../texts';

/** The beginning of the text. */
const AnnouncementDetailsView = ({ message }: Pick<Announcement, 'message'>) => {
  const attachments = getAttachmentCountText(message?.attachments);
  const { comment, attachment } = Images.announcements;
  return (
    <View style={styles.panel}>
      <View style={styles.line}>
        <Image testID="commentIcon" source={comment} resizeMode="contain" style={styles.icon} />
        <CText
          look="body"
          testID="commentText"
          textMessage={message?.messageDetail}
          numberOfLines={2}
          style={styles.text}
        />
      </View>
      {attachments ? (
        <View style={styles.line}>
          <Image
            testID="attachmentIcon"
            source={attachment}
            resizeMode="contain"
            style={styles.icon}
          />
          <CText look="hint" testID="attachmentText" textMessage={attachments} numberOfLines={1} />
        </View>
      ) : null}
    </View>
  );
};

interface Props {
  announcement: Announcement;
  onOpen: (announcement: Announcement) => void;
}

interface FrameProps extends Props {
  testID: string;
  isUnread?: boolean;
  /** Below the title. */
  children: ReactNode;
  button?: CardButton | false;
}

const Frame = ({
  announcement,
  onOpen,
  isUnread,
  children,
  button = false,
  testID,
}: FrameProps) => {
  const open = () => onOpen(announcement);
  return (
    // The card is only for pointers; keyboards and screen readers use the button below.
    <Card
      testID={testID}
      role="presentation"
      focusable={false}
      onPress={open}
      style={[styles.card, isUnread && styles.unread]}
    >
      <View style={styles.head}>
        <View style={styles.texts}>
          <CText look="subtitle" textMessage={announcement.message?.title} numberOfLines={1} />
          {children}
        </View>
        <MandatoryBadge message={announcement.message} />
      </View>
      <AnnouncementDetailsView message={announcement.message} />
      <CardButtons
        buttons={[
          button,
          { testID: 'viewDetailsBtn', text: getText('viewDetails'), onPress: open },
        ]}
      />
    </Card>
  );
};

const useAge = ({ createdDateTime }: Announcement) =>
  useAtTime((now) => formatTimeDifference(createdDateTime, now));

export const ReceivedAnnouncement = memo(
  ({ isOpened, ...props }: Props & { /** Not long ago, by this list. */ isOpened: boolean }) => {
    const { sender, recipients } = props.announcement;
    const age = useAge(props.announcement);
    return (
      <Frame
        {...props}
        testID="receivedItemTest"
        isUnread={!isOpened && recipients?.[0]?.acknowledgement !== 'READ'}
      >
        <CText look="hint" textMessage={`${getText('sentBy')} ${sender?.name ?? 'NA'} | ${age}`} />
      </Frame>
    );
  },
);

export const CreatedAnnouncement = memo((props: Props) => {
  const { announcement } = props;
  const { status } = announcement;
  const recipients = announcement.recipients ?? [];
  const age = useAge(announcement);
  if (status === 'DELETED') {
    return (
      <Frame {...props} testID="createdItem">
        <CText
          look="hint"
          testID="delTimeElapsedText"
          textMessage={`${getText('deleted')} ${age}`}
        />
      </Frame>
    );
  }
  const edit = () => navigate(NAVIGATION.EDITANNOUNCEMENTS, { requestedData: announcement });
  const openRecipients = () =>
    navigate(NAVIGATION.ANNOUNCEMENTRECIPIENTS, { recipientsData: recipients });
  return (
    <Frame
      {...props}
      testID="createdItem"
      button={{ testID: 'editBtn', text: getText('Edit'), onPress: edit, isOutLined: true }}
    >
      <View style={styles.sentTo}>
        <CText look="hint" testID="sentToText" textMessage={getText('sentTo')} />
        <Touchable testID="recipientLink" hitSlop={12} onPress={openRecipients}>
          <CText
            look="link"
            textMessage={`${recipients.length} ${getText('people')}`}
            style={styles.link}
          />
        </Touchable>
        <CText look="hint" testID="timeElapsedText" textMessage={`| ${age}`} />
      </View>
    </Frame>
  );
});

const styles = StyleSheet.create({
  card: { gap: 12, padding: 14 },
  unread: { backgroundColor: colors.announcementBgColor },
  head: { flexDirection: 'row', alignItems: 'flex-start', gap: 10 },
  texts: { flex: 1, gap: 4 },
  sentTo: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: 4 },
  link: { textDecorationLine: 'underline' },
  panel: {
    gap: 8,
    minHeight: fontScaling(90),
    padding: 12,
    borderRadius: 8,
    backgroundColor: colors.aliceBlue,
  },
  line: { flexDirection: 'row', gap: 8 },
  text: { flex: 1 },
  icon: { width: fontScaling(18), height: fontScaling(18) },
});
