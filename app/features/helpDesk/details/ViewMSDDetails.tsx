import { helpDesk } from '@/core/constants/shared';
import { useParams } from '@/core/navigation';
import { getText } from '@/core/texts';
import { useRequest } from '@/state/useRequest';
import { fetchMsdTicketDetails } from '../state';
import { DetailsSheet } from './DetailsSheet';
import { MaintenanceTicketDetails } from './MaintenanceTicketDetails';
import { QualityAndFoodDetails } from './QualityAndFoodDetails';
import { Pair, RenderDetails } from './RenderDetails';

const { maintenance, quality, msDynamics } = helpDesk;

const SYSTEMS = new Map([
  [maintenance, `${msDynamics}: ${getText('maintenance')}`],
  [quality, `${msDynamics}: ${getText('qualityAndSafety')}`],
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
              <RenderDetails label={getText('caseNumber')} value={caseNumber ?? 'NA'} />
              {isQuality ? (
                <RenderDetails label={getText('crmCaseNumber')} value={crmCaseNumber} />
              ) : (
                <RenderDetails label={getText('helpdesk')} value={ticket.helpDesk ?? 'NA'} />
              )}
            </Pair>
            <Details ticket={ticket} />
          </>
        );
      }}
    </DetailsSheet>
  );
};
