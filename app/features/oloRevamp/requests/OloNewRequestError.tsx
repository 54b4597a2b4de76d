import { OutcomeSheet } from '@/components/sheets/OutcomeSheet';
import { navigateBack } from '@/core/navigation';
import { getText } from '@/core/texts';
import { Images } from '@/core/theme';

/** Explains that a store can have only one request at a time. */
export const OloNewRequestError = () => (
  <OutcomeSheet
    picture={Images.olo_revamp.requestRejectIcon}
    title={getText('canNotRaiseNewReqMsg')}
    text={getText('canNotRaiseNewReqDetails')}
    onClose={navigateBack}
  />
);
