import { Outcome } from '@/components/sheets/Outcome';
import { Sheet } from '@/components/sheets/Sheet';
import { navigateBack, navigateHome, useParams } from '@/core/navigation';
import { getText } from '@/core/texts';
import { Images } from '@/core/theme';
import { RequestFacts } from '../RequestFacts';

/** Explains that an extension waits for approval. */
export const ExtensionInfo = () => {
  const { requestDetails = {}, isBackNavigation = true } = useParams('ExtensionInfo');
  const leave = isBackNavigation ? navigateBack : navigateHome;
  return (
    <Sheet flexValue={0.8} onClose={navigateHome} onBack={leave}>
      <Outcome
        picture={Images.rainMode.requestProcessing}
        title={getText('extensionProcessing')}
        text={getText('notified')}
        onPress={leave}
      >
        <RequestFacts request={requestDetails} />
      </Outcome>
    </Sheet>
  );
};
