import { ShowToastMessage } from '@/components/messages/toast';
import { QuestionSheet } from '@/components/sheets/QuestionSheet';
import { useWrite } from '@/components/useWrite';
import { RAINMODE } from '@/core/constants';
import { NAVIGATION, navigate, navigateBack } from '@/core/navigation';
import { getText } from '@/core/texts';
import { RequestFacts } from '../RequestFacts';
import type { RainModeRequest } from '../records';
import { endRainModeRequest } from '../state';

interface Props {
  request: RainModeRequest;
  onEnded?: () => void;
}

/** Asks before restrictions end early. */
export const EndQuestion = ({ request, onEnded }: Props) => {
  // Only this sheet's own request keeps its button busy: nothing else may hold an ending up.
  const [send, isSending] = useWrite();

  const end = () => {
    if (!request.rdmRequestId) return;
    send(
      endRainModeRequest(request.rdmRequestId),
      () => {
        onEnded?.();
        navigateBack();
      },
      (error) => navigate(NAVIGATION.FAILURE_REQUEST, { error }),
      () => ShowToastMessage(RAINMODE.STATUSDETAILS.RESTRICTIONENDED),
    );
  };

  return (
    <QuestionSheet
      question={getText('areYouSureToEndRainModeRequest')}
      flexValue={1.8}
      onClose={() => navigate(NAVIGATION.HOME2)}
      isBusy={isSending}
      yes={{ testID: 'yesEndBtn', text: getText('yesEnd'), onPress: end }}
    >
      <RequestFacts isShort request={request} />
    </QuestionSheet>
  );
};
