import { CButton } from '@/components/buttons/CButton';
import { RecipientList } from '@/components/recipients/RecipientList';
import { navigateBack, useParams } from '@/core/navigation';
import { getText } from '@/core/texts';

export const AnnouncementRecipients = () => {
  const { recipientsData = [] } = useParams('AnouncementRecipints');
  return (
    <RecipientList title={getText('recipients')} recipients={recipientsData}>
      <CButton
        testID="goBack"
        isOfflineModeEnabled
        buttonText={getText('GoBack')}
        onButtonClick={() => navigateBack()}
      />
    </RecipientList>
  );
};
