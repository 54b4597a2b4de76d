import { StyleSheet } from 'react-native';
import { CText } from '@/components/CText';
import { getText } from '@/core/texts';

/** In place of a chart or a table whose answer came without figures. */
export const NoFigures = () => (
  <CText look="message" textMessage={getText('noDataAvailable')} style={styles.text} />
);

const styles = StyleSheet.create({ text: { paddingVertical: 50, textAlign: 'center' } });
