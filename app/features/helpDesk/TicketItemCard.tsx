import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { Card } from '@/components/Card';
import { CText } from '@/components/CText';
import { Pill } from '@/components/Pill';
import { LabelledValue } from '@/components/requests/LabelledValue';
import { getText } from '@/core/texts';
import { colors } from '@/core/theme';
import type { Ticket } from './state';
import { getDateText, getStatusBgColor, showStatus } from './tickets';

interface Props {
  item: Ticket;
  onOpen: (ticketId: string) => void;
}

export const TicketItemCard = memo(({ item, onOpen }: Props) => {
  const { title, ticketStatus, ticketId, caseNumber, created_timestamp, updated_timestamp } = item;
  const { color, backgroundColor } = getStatusBgColor(ticketStatus);
  return (
    <Card
      testID="TicketItemCard"
      onPress={ticketId ? () => onOpen(ticketId) : undefined}
      style={styles.card}
    >
      <View style={styles.row}>
        <View style={styles.texts}>
          <CText look="subtitle" textMessage={title || 'NA'} numberOfLines={2} />
          <CText
            look="caption"
            textMessage={`${getText('createdLabel')}  ${getDateText(created_timestamp)}`}
          />
        </View>
        {ticketStatus ? (
          <Pill text={showStatus(ticketStatus)} color={color} background={backgroundColor} />
        ) : null}
      </View>
      <View style={styles.details}>
        <LabelledValue
          small
          label={getText('ticketNumber')}
          value={caseNumber || ticketId || 'NA'}
          style={styles.detail}
        />
        <LabelledValue
          small
          label={getText('lastUpdated')}
          value={getDateText(updated_timestamp)}
          style={styles.time}
        />
      </View>
    </Card>
  );
});

const styles = StyleSheet.create({
  card: { gap: 12, padding: 14 },
  row: { flexDirection: 'row', gap: 12 },
  texts: { flex: 1, gap: 6 },
  details: {
    flexDirection: 'row',
    gap: 12,
    padding: 12,
    borderRadius: 8,
    backgroundColor: colors.aliceBlue,
  },
  detail: { flex: 1 },
  time: { flex: 1.4 },
});
