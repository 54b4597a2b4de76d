import { QuestionSheet } from '@/components/sheets/QuestionSheet';
import { useForm } from '@/components/useForm';
import { useWrite } from '@/components/useWrite';
import { RAINMODE } from '@/core/constants';
import { NAVIGATION, navigate, navigateBack, navigateHome } from '@/core/navigation';
import { getText } from '@/core/texts';
import { useIsSending } from '@/state/drafts';
import { RequestFacts } from '../RequestFacts';
import type { RainModeRequest } from '../records';
import { endRainModeRequest } from '../state';

interface Props {
  request: RainModeRequest;
  onEnded?: () => void;
}

/** The draft has no fields. */
const NOTHING = {};

/** Asks for confirmation before restrictions are ended early. */
export const EndQuestion = ({ request, onEnded }: Props) => {
  const draft = useForm(`end of restrictions ${request.rdmRequestId}`, NOTHING);
  // Only the ending of this request disables the button.
  const isSending = useIsSending(draft);
  const [send] = useWrite();

  const end = () => {
    if (!request.rdmRequestId) return;
    send(
      endRainModeRequest(request, draft.id),
      () => {
        onEnded?.();
        navigateBack();
      },
      (error) => navigate(NAVIGATION.FAILURE_REQUEST, { error }),
      RAINMODE.STATUSDETAILS.RESTRICTIONENDED,
    );
  };

  return (
    <QuestionSheet
      question={getText('areYouSureToEndRainModeRequest')}
      flexValue={1.8}
      onClose={navigateHome}
      isBusy={isSending}
      yes={{ testID: 'yesEndBtn', text: getText('yesEnd'), onPress: end }}
    >
      <RequestFacts isShort request={request} />
    </QuestionSheet>
  );
};
