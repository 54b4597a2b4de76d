import { CText } from '@/components/CText';
import { DocRow } from '@/components/files/DocRow';
import { CCheckbox } from '@/components/inputs/CCheckbox';
import { LabelledValue } from '@/components/requests/LabelledValue';
import { EditSheet } from '@/components/sheets/EditSheet';
import { NAVIGATION, navigate, useParams } from '@/core/navigation';
import { getText } from '@/core/texts';
import type { Announcement } from '../records';
import { editAnnouncement } from '../state';
import { withOthers } from '../texts';

const NOBODY_NAMED = 'ZM, CH';

const getSelectedRecipients = ({ recipients }: Announcement) => {
  const [first, ...others] = recipients ?? [];
  return first ? withOthers(first.name ?? first.recipientId, others.length) : NOBODY_NAMED;
};

/** An announcement that somebody has sent: it can be made mandatory, or deleted. */
export const EditAnnouncements = () => {
  const { requestedData = {} } = useParams('Editannouncements');
  const { notificationId, message } = requestedData;
  const { title, messageDetail, attachments, isMandatory } = message ?? {};

  return (
    <EditSheet
      title={getText('editAnnouncement')}
      isMarked={isMandatory ?? false}
      deletion={{
        testID: 'deleteAnnouncement',
        onPress: () => navigate(NAVIGATION.DELETECONFIRMATION, { requestedData }),
      }}
      cancel={{ testID: 'discardBtn', text: getText('Discard') }}
      save={{
        testID: 'saveBtn',
        text: getText('Save'),
        action: () => editAnnouncement(notificationId),
        onDone: () => navigate(NAVIGATION.ANNOUNCEMENTSUCCESS, { requestedData }),
      }}
    >
      {({ isTicked, toggle }) => (
        <>
          <LabelledValue label={getText('title')} value={title} />
          <LabelledValue label={getText('Description')}>
            <CText look="value" textMessage={messageDetail} />
          </LabelledValue>
          <LabelledValue
            label={getText('recipients')}
            valueID="selectFunctionalityTestId"
            value={getSelectedRecipients(requestedData)}
          />
          {attachments?.length ? (
            <LabelledValue label={getText('attachment')}>
              <DocRow documents={attachments} />
            </LabelledValue>
          ) : null}
          <CCheckbox
            testID="mandatoryBox"
            isCheck={isTicked}
            onCheckboxPress={toggle}
            label={getText('showMendatoryText')}
            look="body"
            numberOfLines={2}
          />
        </>
      )}
    </EditSheet>
  );
};
