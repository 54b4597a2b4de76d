import { getFormattedDate } from '../tickets';
import { Pair, RenderDetails, StatusDetails } from './RenderDetails';
import type { MsdTicket } from './records';

export const MaintenanceTicketDetails = ({ ticket }: { ticket: MsdTicket }) => (
  <>
    <Pair>
      <RenderDetails label="Created on" value={getFormattedDate(ticket.created_timestamp)} />
      <RenderDetails label="Modified On" value={getFormattedDate(ticket.updated_timestamp)} />
    </Pair>
    <Pair>
      <RenderDetails label="Severity" value={ticket.severity ?? 'NA'} />
      <StatusDetails status={ticket.ticketStatus} />
    </Pair>
    <Pair>
      <RenderDetails label="Complaint Source" value={ticket.complaintSorce ?? 'NA'} />
      <RenderDetails label="Complaint Type" value={ticket.complaintType ?? 'NA'} />
    </Pair>
    <Pair>
      <RenderDetails label="Subject" value={ticket.subject ?? 'NA'} />
    </Pair>
  </>
);
