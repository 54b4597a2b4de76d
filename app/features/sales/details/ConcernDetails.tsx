import { StyleSheet, View } from 'react-native';
import { CText } from '@/components/CText';
import { FiguresSection } from '../cards/FiguresSection';

/** The day's concerns are still to come from the servers. */
export const ConcernDetails = () => (
  <FiguresSection data={null} requests={[]}>
    <View style={styles.place}>
      <CText look="message" textMessage="Concerns Under development" />
    </View>
  </FiguresSection>
);

const styles = StyleSheet.create({
  place: { alignItems: 'center', justifyContent: 'center', minHeight: 300 },
});
