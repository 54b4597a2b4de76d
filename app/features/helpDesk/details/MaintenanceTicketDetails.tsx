import { getText } from '@/core/texts';
import { getFormattedDate } from '../tickets';
import { Pair, RenderDetails, StatusDetails } from './RenderDetails';
import type { MsdTicket } from './records';

export const MaintenanceTicketDetails = ({ ticket }: { ticket: MsdTicket }) => (
  <>
    <Pair>
      <RenderDetails
        label={getText('createdOn')}
        value={getFormattedDate(ticket.created_timestamp)}
      />
      <RenderDetails
        label={getText('modifiedOn')}
        value={getFormattedDate(ticket.updated_timestamp)}
      />
    </Pair>
    <Pair>
      <RenderDetails label={getText('severity')} value={ticket.severity ?? 'NA'} />
      <StatusDetails status={ticket.ticketStatus} />
    </Pair>
    <Pair>
      <RenderDetails label={getText('complaintSource')} value={ticket.complaintSorce ?? 'NA'} />
      <RenderDetails label={getText('complaintType')} value={ticket.complaintType ?? 'NA'} />
    </Pair>
    <Pair>
      <RenderDetails label={getText('subject')} value={ticket.subject ?? 'NA'} />
    </Pair>
  </>
);
