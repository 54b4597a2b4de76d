import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { TextWithButton } from '@/components/buttons/TextWithButton';
import { CText } from '@/components/CText';
import { DocRow } from '@/components/files/DocRow';
import { CCheckbox } from '@/components/inputs/CCheckbox';
import { showError } from '@/components/messages/showError';
import { CardButtons } from '@/components/requests/CardButtons';
import { LabelledValue } from '@/components/requests/LabelledValue';
import { HighSheet } from '@/components/sheets/HighSheet';
import { useWrite } from '@/components/useWrite';
import { NAVIGATION, navigate, useParams } from '@/core/navigation';
import { getText } from '@/core/texts';
import { Images } from '@/core/theme';
import { isEmpty } from '@/core/utils';
import type { Announcement } from '../records';
import { editAnnouncement } from '../state';
import { withOthers } from '../texts';

const NOBODY_NAMED = 'ZM, CH';

const getSelectedRecipients = ({ recipients: [first, ...others] = [] }: Announcement) =>
  first ? withOthers(first.name, others.length) : NOBODY_NAMED;

/** An announcement that somebody has sent: it can be made mandatory, or deleted. */
export const EditAnnouncements = () => {
  const { requestedData = {} } = useParams('Editannouncements');
  const { notificationId, message = {} } = requestedData;
  const { title, messageDetail, attachments = [], isMandatory = false } = message;
  const [isTicked, setTicked] = useState(false);
  const [send, isSending] = useWrite();

  const finish = (answer: unknown) => {
    if (!isEmpty(answer)) navigate(NAVIGATION.ANNOUNCEMENTSUCCESS, { requestedData });
  };
  const remove = () => navigate(NAVIGATION.DELETECONFIRMATION, { requestedData });

  return (
    <HighSheet
      title={getText('editAnnouncement')}
      aside={
        isSending ? null : (
          <TextWithButton
            testID="deleteAnnouncement"
            title={getText('deleteTitle')}
            imagePath={Images.announcements.redBin}
            onPress={remove}
          />
        )
      }
      footer={
        <CardButtons
          buttons={[
            {
              testID: 'discardBtn',
              text: getText('Discard'),
              isOutLined: true,
              isDisable: isSending,
              onPress: () => setTicked(false),
            },
            {
              testID: 'saveBtn',
              text: getText('Save'),
              isDisable: isMandatory || !isTicked,
              loading: isSending,
              onPress: () => send(editAnnouncement(notificationId), finish, showError),
            },
          ]}
        />
      }
    >
      <View style={styles.form}>
        <LabelledValue label={getText('title')} value={title} />
        <LabelledValue label={getText('Description')}>
          <CText look="value" textMessage={messageDetail} />
        </LabelledValue>
        <LabelledValue label={getText('recipients')} value={getSelectedRecipients(requestedData)} />
        {attachments.length ? (
          <LabelledValue label={getText('attachment')}>
            <DocRow documents={attachments} />
          </LabelledValue>
        ) : null}
        <CCheckbox
          testID="mandatoryBox"
          isCheck={isMandatory || isTicked}
          onCheckboxPress={() => !isMandatory && !isSending && setTicked(!isTicked)}
          label={getText('showMendatoryText')}
          look="body"
          numberOfLines={2}
        />
      </View>
    </HighSheet>
  );
};

const styles = StyleSheet.create({ form: { gap: 16, paddingTop: 8 } });
