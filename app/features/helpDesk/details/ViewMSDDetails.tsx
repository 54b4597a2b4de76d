import { helpDesk } from '@/core/constants/shared';
import { useParams } from '@/core/navigation';
import { useRequest } from '@/state/useRequest';
import { fetchMsdTicketDetails } from '../state';
import { DetailsSheet } from './DetailsSheet';
import { MaintenanceTicketDetails } from './MaintenanceTicketDetails';
import { QualityAndFoodDetails } from './QualityAndFoodDetails';
import { Pair, RenderDetails } from './RenderDetails';

const { maintenance, quality, msDynamics } = helpDesk;

const SYSTEMS = new Map([
  [maintenance, `${msDynamics}: Maintenance`],
  [quality, `${msDynamics}: Quality & Food Safety`],
] as [string, string][]);

/** The details of a maintenance or quality ticket. */
export const ViewMSDDetails = () => {
  const { ticketId } = useParams('VIEW_MSD_DETAILS');
  const request = useRequest(
    'helpDeskState',
    'msdTicketDetails',
    ticketId && (() => fetchMsdTicketDetails(ticketId)),
    [ticketId],
  );
  const system = SYSTEMS.get(request.data.ticketType ?? '') ?? msDynamics;

  return (
    <DetailsSheet flexValue={0.6} system={system} request={request}>
      {(ticket) => {
        const { ticketType, caseNumber, crmCaseNumber } = ticket;
        const isQuality = ticketType === quality;
        const Details = isQuality ? QualityAndFoodDetails : MaintenanceTicketDetails;
        return (
          <>
            <Pair>
              <RenderDetails label="Case #" value={caseNumber ?? 'NA'} />
              {isQuality ? (
                <RenderDetails label="CRM Case #" value={crmCaseNumber} />
              ) : (
                <RenderDetails label="Helpdesk" value={ticket.helpDesk ?? 'NA'} />
              )}
            </Pair>
            <Details ticket={ticket} />
          </>
        );
      }}
    </DetailsSheet>
  );
};
