import { StyleSheet } from 'react-native';
import { CText } from '@/components/CText';
import { getText } from '@/core/texts';

/** Shown if an answer has no figures. */
export const NoFigures = () => (
  <CText look="message" textMessage={getText('noDataAvailable')} style={styles.text} />
);

const styles = StyleSheet.create({ text: { paddingVertical: 50, textAlign: 'center' } });
