import { memo } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { CText } from '@/components/CText';
import { Touchable } from '@/components/Touchable';
import { getText } from '@/core/texts';
import { colors, Images } from '@/core/theme';
import { fontScaling } from '@/core/utils';
import { formattedDateTime } from '@/core/utils/dates';
import { getTarget } from './inbox';
import type { SystemNotification } from './state';

interface Props {
  notification: SystemNotification;
  onOpen: (notification: SystemNotification) => void;
}

export const NotificationListItem = memo(({ notification, onOpen }: Props) => {
  const { message, recipients, createdDateTime } = notification;
  const isUnread = recipients?.[0]?.acknowledgement !== 'READ';
  const { notifyRedirect, notifyClaim } = Images.notifications;
  const isAudit = getTarget(notification) === 'audit_mystery';
  return (
    <View testID="notification" style={[styles.item, isUnread && styles.unread]}>
      {isUnread ? <View testID="unreadBar" style={styles.bar} /> : null}
      <Image
        source={isAudit ? notifyRedirect : notifyClaim}
        resizeMode="contain"
        style={styles.icon}
      />
      <View style={styles.texts}>
        <CText look="strong" textMessage={message?.title} numberOfLines={1} />
        <CText look="body" textMessage={message?.messageDetail} numberOfLines={3} />
        <CText
          look="caption"
          textMessage={formattedDateTime(createdDateTime, 'h.mmA, DD MMM YYYY')}
        />
        <Touchable
          testID="viewNotification"
          onPress={() => onOpen(notification)}
          style={styles.open}
        >
          <CText look="link" textMessage={getText('tapToView')} />
        </Touchable>
      </View>
    </View>
  );
});

const styles = StyleSheet.create({
  item: {
    flexDirection: 'row',
    gap: 12,
    paddingTop: 14,
    paddingHorizontal: 20,
    borderBottomWidth: 1,
    borderColor: colors.dividerColor,
  },
  unread: { backgroundColor: colors.announcementBgColor },
  bar: {
    position: 'absolute',
    top: 0,
    bottom: 0,
    start: 0,
    width: 4,
    backgroundColor: colors.themeColor,
  },
  icon: { width: fontScaling(32), height: fontScaling(32) },
  texts: { flex: 1, gap: 4 },
  open: { alignSelf: 'flex-start', justifyContent: 'center', minHeight: 44 },
});
