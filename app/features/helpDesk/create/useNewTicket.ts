import { useRef, useState } from 'react';
import { ShowToastMessage } from '@/components/messages/toast';
import { useForm } from '@/components/useForm';
import { useWrite } from '@/components/useWrite';
import { helpDesk } from '@/core/constants/shared';
import { NAVIGATION, navigate, useParams } from '@/core/navigation';
import { getText } from '@/core/texts';
import { isEmpty } from '@/core/utils';
import type { ServerError } from '@/network/apiClient';
import { useAppState, useFields } from '@/state/hooks';
import { createTicket } from '../state';
import type { CreatedTicket } from './records';
import { createBody, EMPTY, type TicketType, useFormName } from './ticketForm';

const TOO_HEAVY = 'Internal Server Error';

const showRefusal = ({ error }: ServerError) =>
  ShowToastMessage(error === TOO_HEAVY ? getText('heavyPayload') : error);

/** The form of a new ticket for the store that the help desk works for, and its sending. */
export const useNewTicket = (type: TicketType) => {
  const { categoryLabel = '' } = useParams('CreateTicketZeph');
  const { selectedHelpDeskStore: store, createTicketLoader } = useFields(
    'helpDeskState',
    'selectedHelpDeskStore',
    'createTicketLoader',
  );
  const [send, isSendingFromHere] = useWrite();
  const [isReading, setReading] = useState(false);
  const hasBegun = useRef(false);
  // Whoever has left while a ticket was being sent finds it here until the server has it.
  const isSending = isReading || isSendingFromHere || createTicketLoader;
  const draft = useForm(useFormName(type), EMPTY, isSending);
  const form = useAppState(() => draft.read());
  const system = type === 'IT' ? helpDesk.zephCaps : helpDesk.msDynamics;

  const showSuccess = (data: CreatedTicket) => {
    if (!isEmpty(data)) navigate(NAVIGATION.TICKET_CREATION_SUCCESS, { from: system, data });
  };

  const submit = async () => {
    if (hasBegun.current || !store) return;
    hasBegun.current = true;
    setReading(true);
    const body = await createBody(type, draft.read(), store);
    hasBegun.current = false;
    setReading(false);
    send(createTicket(body, draft.id), showSuccess, showRefusal, () =>
      ShowToastMessage(getText('ticketSuccessMsg') + system),
    );
  };

  return { draft, form, title: `${system}: ${categoryLabel}`, store, submit, isSending };
};
