import { DeletionSheet } from '@/components/sheets/DeletionSheet';
import { OutcomeSheet } from '@/components/sheets/OutcomeSheet';
import { useBackButton } from '@/components/useBackButton';
import { feature, recordOkay } from '@/core/analytics';
import { NAVIGATION, navigate, navigateHome, returnTo, useParams } from '@/core/navigation';
import { getText } from '@/core/texts';
import { Images } from '@/core/theme';
import { deleteAnnouncement } from '../state';

export const DeleteConfiramtion = () => {
  const { requestedData = {} } = useParams('DeleteConfirmation');
  return (
    <DeletionSheet
      question={getText('deleteAnnoucementTitle')}
      text={getText('DeleteMsg')}
      getRequest={() => deleteAnnouncement(requestedData)}
      onDeleted={() => navigate(NAVIGATION.DELETEANNOUNCEMENTS)}
      doneText={getText('deletedTitle')}
      buttonIDs={{ no: 'goBack', yes: 'delete' }}
    />
  );
};

const leave = () => {
  recordOkay(feature.olo);
  navigateHome();
};

export const AnnouncementDeleteSheet = () => {
  // Overrides the sheet's own back action, which would open the list.
  useBackButton(leave);
  return (
    <OutcomeSheet
      picture={Images.announcements.delBin}
      title={getText('deletedTitle')}
      text={getText('deletedSubTitle')}
      buttonText={getText('viewOtherAnnouncements')}
      flexValue={1.4}
      onClose={() => returnTo(NAVIGATION.ANNOUNCEMENTLIST)}
    />
  );
};
