import { nameFirst } from '@/components/recipients/users';
import { OutcomeSheet } from '@/components/sheets/OutcomeSheet';
import { Summary } from '@/components/sheets/Summary';
import { feature, recordOkay } from '@/core/analytics';
import { NAVIGATION, returnTo, useParams } from '@/core/navigation';
import { getText } from '@/core/texts';
import { Images } from '@/core/theme';
import { getAttachmentCountText } from '../texts';

export const SuccessScreen = () => {
  const { created, requestedData = {} } = useParams('AnnouncementSuccess');
  const { message = {}, recipients } = created ?? requestedData;
  const attachments = getAttachmentCountText(created?.message?.attachments);

  const close = () => {
    recordOkay(feature.olo);
    // A new announcement is at the top of its list.
    const anew = created && { openedAt: Date.now(), listType: 'created' as const };
    returnTo(NAVIGATION.ANNOUNCEMENTLIST, anew);
  };

  return (
    <OutcomeSheet
      picture={Images.taskmanager.completionSuccess}
      title={getText('AnnouncementSent')}
      text={getText('deletedSubTitle')}
      buttonID="viewAttBtn"
      buttonText={getText('ViewAnnouncement')}
      testIDs={['sucessIcon', 'heading', 'subHeading']}
      onClose={close}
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
