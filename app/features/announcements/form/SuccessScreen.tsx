import { nameFirst } from '@/components/recipients/users';
import { OutcomeSheet } from '@/components/sheets/OutcomeSheet';
import { Summary } from '@/components/sheets/Summary';
import { useParams } from '@/core/navigation';
import { getText } from '@/core/texts';
import { Images } from '@/core/theme';
import { returnToList } from '../returnToList';
import { getAttachmentCountText } from '../texts';

export const SuccessScreen = () => {
  const { created, requestedData = {} } = useParams('AnnouncementSuccess');
  const { message = {}, recipients } = created ?? requestedData;
  const attachments = getAttachmentCountText(created?.message?.attachments);
  return (
    <OutcomeSheet
      picture={Images.taskmanager.completionSuccess}
      title={getText('AnnouncementSent')}
      text={getText('deletedSubTitle')}
      buttonID="viewAttBtn"
      buttonText={getText('ViewAnnouncement')}
      testIDs={['sucessIcon', 'heading', 'subHeading']}
      onClose={returnToList}
    >
      <Summary
        testID="announcementSummary"
        lines={[
          [getText('title'), message.title, 'title'],
          [getText('Description'), message.messageDetail, 'desc'],
          ...(attachments ? [[getText('attachment'), attachments, 'att'] as const] : []),
          [getText('recipients'), nameFirst(recipients), 'rec'],
        ]}
      />
    </OutcomeSheet>
  );
};
