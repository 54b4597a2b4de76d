import { Outcome } from '@/components/sheets/Outcome';
import { Sheet } from '@/components/sheets/Sheet';
import { isIOS } from '@/core/constants/shared';
import { getText } from '@/core/texts';
import { Images } from '@/core/theme';
import { useEndDecision } from './useDecision';

export const RequestRejectedScreen = () => {
  const close = useEndDecision();
  return (
    <Sheet flexValue={isIOS ? 0.6 : 1.2} onClose={close}>
      <Outcome
        picture={Images.olo_revamp.requestRejectIcon}
        title={getText('requestReject')}
        text={getText('gdmNotified')}
        testIDs={['rejectIcon', 'reqRejTitle', 'gdmNotifiedText']}
        onPress={close}
      />
    </Sheet>
  );
};
