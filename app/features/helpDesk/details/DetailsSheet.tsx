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
  /** The system that has the ticket. */
  system: string;
  request: Requested<Ticket>;
  children: (ticket: Ticket) => ReactElement;
}

/** One ticket as its system has it now. */
export const DetailsSheet = <Ticket,>({ flexValue, system, request, children }: Props<Ticket>) => {
  const { selectedHelpDeskStore: store } = useFields('helpDeskState', 'selectedHelpDeskStore');
  const { storeId = store?.storeId } = useParams('VIEW_ZEPH_DETAILS');
  return (
    <Sheet flexValue={flexValue} onClose={navigateBack}>
      <TicketHeader leftTitle={getText('viewTicket')} leftSubTitle={system} rightTitle={storeId} />
      <Answer
        request={request}
        // Each part of an empty ticket says that it is missing.
        isNothing={() => false}
        errorText={request.error.error_description ?? 'No data available'}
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
  // The sheet keeps its height while a long text unfolds.
  body: { flexGrow: 1, flexBasis: 0 },
  content: { gap: 24, paddingVertical: 10, paddingHorizontal: 20, paddingBottom: 30 },
});
