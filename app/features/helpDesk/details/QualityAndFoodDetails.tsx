import { StyleSheet, View } from 'react-native';
import { CText } from '@/components/CText';
import { getText } from '@/core/texts';
import { getFormattedDate } from '../tickets';
import { ExpandableText } from './ExpandableText';
import { Pair, RenderDetails, StatusDetails } from './RenderDetails';
import type { MsdTicket } from './records';

export const QualityAndFoodDetails = ({ ticket }: { ticket: MsdTicket }) => (
  <>
    <Pair>
      <StatusDetails status={ticket.ticketStatus} />
      <RenderDetails
        label={getText('createdOn')}
        value={getFormattedDate(ticket.created_timestamp)}
      />
    </Pair>
    <Pair>
      <RenderDetails label={getText('complaintType')} value={ticket.complaintType ?? 'NA'} />
      <RenderDetails
        label={getText('complaintCategory')}
        value={ticket.complaintCategory ?? 'NA'}
      />
    </Pair>
    <Pair>
      <RenderDetails label={getText('subject')} value={ticket.subject ?? 'NA'} />
    </Pair>
    {ticket.resolutionComment ? (
      <View style={styles.comment}>
        <CText look="label" textMessage={getText('resolutionComments')} />
        <ExpandableText text={ticket.resolutionComment} minimum={3} step={15} />
      </View>
    ) : null}
  </>
);

const styles = StyleSheet.create({ comment: { gap: 4 } });
