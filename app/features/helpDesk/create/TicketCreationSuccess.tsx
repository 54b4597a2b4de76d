import { OutcomeSheet } from '@/components/sheets/OutcomeSheet';
import { Summary } from '@/components/sheets/Summary';
import { NAVIGATION, returnTo, useParams } from '@/core/navigation';
import { getText } from '@/core/texts';
import { Images } from '@/core/theme';
import { useDispatch } from '@/state/hooks';
import { refreshMsDynamicsList } from '../state';

/** Shows the number of a new ticket. */
export const TicketCreationSuccess = () => {
  const { from = '', data = {} } = useParams('TICKET_CREATION_SUCCESS');
  const dispatch = useDispatch();

  const close = () => {
    dispatch(refreshMsDynamicsList(true));
    returnTo(NAVIGATION.HELP_DESK_LIST);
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
