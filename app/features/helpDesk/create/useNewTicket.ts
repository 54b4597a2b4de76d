import { useIsAdding } from '@/components/files/Attachments';
import { ShowToastMessage } from '@/components/messages/toast';
import { useForm } from '@/components/useForm';
import { useWrite } from '@/components/useWrite';
import { helpDesk } from '@/core/constants/shared';
import { NAVIGATION, navigate, navigateBack, useParams } from '@/core/navigation';
import { getText } from '@/core/texts';
import type { ServerError } from '@/network/apiClient';
import { useIsSending } from '@/state/drafts';
import { useAppState, useFields } from '@/state/hooks';
import { createStoreBeatTicket, createTicket } from '../state';
import type { CreatedTicket } from './records';
import { createBody, EMPTY, type TicketType, useFormName, useTicketDraft } from './ticketForm';

/** The `from` parameter of forms that were opened in a visit. */
const FROM_VISIT = 'storeBeat';

const TOO_HEAVY = 'Internal Server Error';

/** The form of a ticket for the help desk's store, and the function that sends it. */
export const useNewTicket = (type: TicketType) => {
  const { from, categoryLabel = '' } = useParams('CreateTicketZeph');
  const { selectedHelpDeskStore: store } = useFields('helpDeskState', 'selectedHelpDeskStore');
  const [send] = useWrite();
  const isAddingFile = useIsAdding(useTicketDraft(type));
  const draft = useForm(useFormName(type), EMPTY, isAddingFile);
  const isSending = useIsSending(draft);
  const form = useAppState(() => draft.read());
  const isForIt = type === 'IT';
  const system = isForIt ? helpDesk.zephCaps : helpDesk.msDynamics;
  const isOfVisit = from === FROM_VISIT;

  const goOn = (data: CreatedTicket) => {
    if (isOfVisit) {
      // Closes the categories, too, and returns to the visit.
      navigateBack();
      navigateBack();
    } else {
      navigate(NAVIGATION.TICKET_CREATION_SUCCESS, { from: system, data });
    }
  };

  const showRefusal = ({ error, error_description }: ServerError) => {
    if (isOfVisit && isForIt) return ShowToastMessage(error_description || undefined);
    const isTooHeavy = isForIt && error === TOO_HEAVY;
    ShowToastMessage(isTooHeavy ? getText('heavyPayload') : error || undefined);
  };

  const submit = () => {
    if (!store) return;
    const create = isOfVisit ? createStoreBeatTicket : createTicket;
    const action = create(createBody(type, draft.read(), store), draft.id);
    send(action, goOn, showRefusal, getText('ticketSuccessMsg') + system);
  };

  return {
    draft,
    form,
    title: `${system}: ${categoryLabel}`,
    store,
    submit,
    isSending,
    isForIt,
    isAddingFile,
  };
};
