import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { CText } from '@/components/CText';
import { DocRow } from '@/components/files/DocRow';
import { LabelledValue } from '@/components/requests/LabelledValue';
import { HighSheet } from '@/components/sheets/HighSheet';
import { useParams } from '@/core/navigation';
import { getText } from '@/core/texts';
import { useDispatch } from '@/state/hooks';
import { MandatoryBadge } from '../MandatoryBadge';
import { sendReadAcknowledgement } from '../state';

/** Shows an announcement and marks it as read. */
export const ViewAnnouncementComponent = () => {
  const { requestedData = {} } = useParams('viewAnnouncementComponent');
  const { notificationId, message } = requestedData;
  const { title, messageDetail, attachments } = message ?? {};
  const dispatch = useDispatch();
  useEffect(() => {
    if (notificationId !== undefined) dispatch(sendReadAcknowledgement(notificationId));
  }, [notificationId, dispatch]);

  return (
    <HighSheet
      title={getText('ViewAnnouncement')}
      flexValue={attachments?.length ? 0.7 : 1}
      aside={<MandatoryBadge message={message} />}
    >
      <View style={styles.content}>
        <LabelledValue labelID="titleLabel" label={getText('Title')}>
          <CText look="subtitle" testID="titleValue" textMessage={title} numberOfLines={3} />
        </LabelledValue>
        <LabelledValue labelID="descLabel" label={getText('Description')}>
          <CText look="value" testID="descValue" textMessage={messageDetail} numberOfLines={6} />
        </LabelledValue>
        {attachments?.length ? (
          <LabelledValue labelID="attchLabel" label={getText('attachment')}>
            <DocRow documents={attachments} />
          </LabelledValue>
        ) : null}
      </View>
    </HighSheet>
  );
};

const styles = StyleSheet.create({ content: { gap: 16, paddingTop: 8 } });
