/*
 * Tells the user that the request was rejected. It needs no route parameters, and closing it
 * simply goes back one step.
 */
import { OutcomeSheet } from '@/components/sheets/OutcomeSheet';
import { navigateBack } from '@/core/navigation';
import { getText } from '@/core/texts';
import { Images } from '@/core/theme';

export const RequestRejectedScreen = () => (
  <OutcomeSheet
    picture={Images.olo_revamp.requestRejectIcon}
    title={getText('requestReject')}
    text={getText('gdmNotified')}
    testIDs={['rejectIcon', 'reqRejTitle', 'gdmNotifiedText']}
    onClose={navigateBack}
  />
);
