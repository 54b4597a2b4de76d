import { Outcome } from '@/components/sheets/Outcome';
import { Sheet } from '@/components/sheets/Sheet';
import { isIOS } from '@/core/constants/shared';
import { navigateBack } from '@/core/navigation';
import { getText } from '@/core/texts';
import { Images } from '@/core/theme';

/** A store has one request at a time. */
export const OloNewRequestError = () => (
  <Sheet flexValue={isIOS ? 0.6 : 0.9} onClose={navigateBack}>
    <Outcome
      picture={Images.olo_revamp.requestRejectIcon}
      title={getText('canNotRaiseNewReqMsg')}
      text={getText('canNotRaiseNewReqDetails')}
      onPress={navigateBack}
    />
  </Sheet>
);
