import { OutcomeSheet } from '@/components/sheets/OutcomeSheet';
import { Summary } from '@/components/sheets/Summary';
import { helpDesk } from '@/core/constants/shared';
import { NAVIGATION, returnTo, useParams } from '@/core/navigation';
import { getText } from '@/core/texts';
import { Images } from '@/core/theme';

/** Shows the number of a new ticket. */
export const TicketCreationSuccess = () => {
  const { from = '', data = {} } = useParams('TICKET_CREATION_SUCCESS');

  const close = () => {
    // The new ticket is at the top of its list.
    const tab = from === helpDesk.zephCaps ? helpDesk.zephTabName : helpDesk.msDynamicsTabName;
    returnTo(NAVIGATION.HELP_DESK_LIST, { openedAt: Date.now(), tab });
  };

  return (
    <OutcomeSheet
      picture={Images.taskmanager.completionSuccess}
      title={`${getText('submitted')}!`}
      text={getText('ticketSuccessMsg') + from}
      onClose={close}
    >
      <Summary
        testID="ticketSummary"
        lines={[
          ['Ticket #', data?.ticketId, 'ticket'],
          ['Description', data?.description, 'description'],
        ]}
      />
    </OutcomeSheet>
  );
};
