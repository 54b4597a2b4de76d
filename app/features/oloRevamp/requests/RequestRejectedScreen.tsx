import { OutcomeSheet } from '@/components/sheets/OutcomeSheet';
import { getText } from '@/core/texts';
import { Images } from '@/core/theme';
import { useEndDecision } from './useDecision';

export const RequestRejectedScreen = () => {
  const close = useEndDecision();
  return (
    <OutcomeSheet
      picture={Images.olo_revamp.requestRejectIcon}
      title={getText('requestReject')}
      text={getText('gdmNotified')}
      testIDs={['rejectIcon', 'reqRejTitle', 'gdmNotifiedText']}
      onClose={close}
    />
  );
};
