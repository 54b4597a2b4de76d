import type { ReactElement } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { Answer } from '@/components/lists/Answer';
import { Sheet } from '@/components/sheets/Sheet';
import { navigateBack, useParams } from '@/core/navigation';
import { getText } from '@/core/texts';
import { useFields } from '@/state/hooks';
import type { Requested } from '@/state/useRequest';
import { TicketHeader } from '../TicketHeader';

interface Props<Ticket> {
  flexValue: number;
  /** The ticket's system. */
  system: string;
  request: Requested<Ticket>;
  children: (ticket: Ticket) => ReactElement;
}

/** A sheet with the current details of a ticket. */
export const DetailsSheet = <Ticket,>({ flexValue, system, request, children }: Props<Ticket>) => {
  const { selectedHelpDeskStore: store } = useFields('helpDeskState', 'selectedHelpDeskStore');
  const { storeId = store?.storeId } = useParams('VIEW_ZEPH_DETAILS');
  return (
    <Sheet flexValue={flexValue} onClose={navigateBack}>
      <TicketHeader leftTitle={getText('viewTicket')} leftSubTitle={system} rightTitle={storeId} />
      <Answer
        request={request}
        // Missing parts are marked one by one.
        isNothing={() => false}
        errorText={request.error.error_description ?? getText('noDetails')}
      >
        {(ticket) => (
          <ScrollView style={styles.body} contentContainerStyle={styles.content}>
            {children(ticket)}
          </ScrollView>
        )}
      </Answer>
    </Sheet>
  );
};

const styles = StyleSheet.create({
  // Keeps the height of the sheet when a text is expanded.
  body: { flexGrow: 1, flexBasis: 0 },
  content: { gap: 24, paddingVertical: 10, paddingHorizontal: 20, paddingBottom: 30 },
});
