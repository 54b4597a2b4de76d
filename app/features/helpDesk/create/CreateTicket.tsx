import { Attachments } from '@/components/files/Attachments';
import type { AddedFile } from '@/components/files/addedFiles';
import { NAVIGATION, navigate } from '@/core/navigation';
import { getText } from '@/core/texts';
import { ChoiceRow, TicketSheet, TicketText } from './TicketSheet';
import { isComplete, LEAST, refuseFile } from './ticketForm';
import { useNewTicket } from './useNewTicket';

const preview = ({ address, fileType = '' }: AddedFile) =>
  navigate(NAVIGATION.HELPDESK_SHOW_DOC_WRAPPER, { type: fileType, uriPathLocal: address });

/** The form for IT tickets. */
export const CreateTicket = () => {
  const ticket = useNewTicket('IT');
  const { draft, form, isSending } = ticket;
  return (
    <TicketSheet
      ticket={ticket}
      isComplete={isComplete.IT(form, false)}
      isWaiting={ticket.isAddingFile}
    >
      <ChoiceRow
        title={`${getText('selectCategory')}*`}
        value={form.zephCategory?.name}
        disabled={isSending}
        action={() => navigate(NAVIGATION.ZEPH_TICKET_CATEGORY)}
      />
      <TicketText
        title={getText('Title')}
        value={form.title}
        onChange={(text) => draft.set('title', text)}
        least={LEAST.title}
        disabled={isSending}
      />
      <TicketText
        title={getText('Description')}
        value={form.description}
        onChange={(text) => draft.set('description', text)}
        least={LEAST.zephDescription}
        maxLength={120}
        multiline
        disabled={isSending}
      />
      <Attachments
        draft={draft}
        title={getText('addAttachments')}
        isSentWithForm
        refuse={refuseFile}
        preview={preview}
      />
    </TicketSheet>
  );
};
