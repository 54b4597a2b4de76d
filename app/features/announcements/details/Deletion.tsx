import { useFocusEffect } from '@react-navigation/native';
import { useCallback } from 'react';
import { DeletionSheet } from '@/components/sheets/DeletionSheet';
import { OutcomeSheet } from '@/components/sheets/OutcomeSheet';
import { NAVIGATION, navigate, useParams } from '@/core/navigation';
import { getText } from '@/core/texts';
import { Images } from '@/core/theme';
import { onHardwareBack } from '@/platform/hardwareBack';
import { returnToList } from '../returnToList';
import { deleteAnnouncement } from '../state';

export const DeleteConfiramtion = () => {
  const { requestedData = {} } = useParams('DeleteConfirmation');
  return (
    <DeletionSheet
      question={getText('deleteAnnoucementTitle')}
      text={getText('DeleteMsg')}
      getRequest={() => deleteAnnouncement(requestedData)}
      onDeleted={() => navigate(NAVIGATION.DELETEANNOUNCEMENTS)}
      buttonIDs={{ no: 'goBack', yes: 'delete' }}
    />
  );
};

const goHome = () => {
  navigate(NAVIGATION.HOME2);
  return true;
};

export const AnnouncementDeleteSheet = () => {
  // Overrides the sheet's own back action, which would open the list.
  useFocusEffect(useCallback(() => onHardwareBack(goHome), []));
  return (
    <OutcomeSheet
      picture={Images.announcements.delBin}
      title={getText('deletedTitle')}
      text={getText('deletedSubTitle')}
      buttonText={getText('viewOtherAnnouncements')}
      flexValue={1.4}
      onClose={returnToList}
    />
  );
};
