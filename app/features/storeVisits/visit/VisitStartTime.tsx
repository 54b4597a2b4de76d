import { StyleSheet, View } from 'react-native';
import { Card } from '@/components/Card';
import { CText } from '@/components/CText';
import { IconLine } from '@/components/requests/IconLine';
import { getText } from '@/core/texts';
import { Images } from '@/core/theme';

export const VisitStartTime = ({ currentTime }: { currentTime: string }) => (
  <Card style={styles.card}>
    <View style={styles.label}>
      <IconLine icon={Images.storeBeat.clockIcon} look="body" text={getText('visitStart')} />
    </View>
    <CText look="subtitle" textMessage={currentTime} />
  </Card>
);

const styles = StyleSheet.create({
  card: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  label: { flex: 1 },
});
