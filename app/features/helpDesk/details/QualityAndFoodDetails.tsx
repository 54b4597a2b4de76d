import { StyleSheet, View } from 'react-native';
import { CText } from '@/components/CText';
import { getFormattedDate } from '../tickets';
import { ExpandableText } from './ExpandableText';
import { Pair, RenderDetails, StatusDetails } from './RenderDetails';
import type { MsdTicket } from './records';

export const QualityAndFoodDetails = ({ ticket }: { ticket: MsdTicket }) => (
  <>
    <Pair>
      <StatusDetails status={ticket.ticketStatus} />
      <RenderDetails label="Created on" value={getFormattedDate(ticket.created_timestamp)} />
    </Pair>
    <Pair>
      <RenderDetails label="Complaint Type" value={ticket.complaintType ?? 'NA'} />
      <RenderDetails label="Complaint Category" value={ticket.complaintCategory ?? 'NA'} />
    </Pair>
    <Pair>
      <RenderDetails label="Subject" value={ticket.subject ?? 'NA'} />
    </Pair>
    {ticket.resolutionComment ? (
      <View style={styles.comment}>
        <CText look="label" textMessage="Resolution Comments" />
        <ExpandableText text={ticket.resolutionComment} minimum={3} step={15} />
      </View>
    ) : null}
  </>
);

const styles = StyleSheet.create({ comment: { gap: 4 } });
