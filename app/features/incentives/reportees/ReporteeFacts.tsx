/*
 * Shows a person's identity as a column of short lines. A missing region or circle is left out
 * together with its comma, while a missing store leaves only the label.
 */
import { StyleSheet, View } from 'react-native';
import { CText } from '@/components/CText';
import { getText } from '@/core/texts';
import type { Reportee } from '../records';

/** A person's name, role and place. */
export const ReporteeFacts = ({ reportee }: { reportee: Reportee }) => (
  <View style={styles.facts}>
    <CText look="subtitle" textMessage={reportee.EmployeeName} />
    <CText look="hint" textMessage={reportee.EmployeeId} />
    <CText
      look="hint"
      numberOfLines={1}
      textMessage={`${getText('StoreID')}: ${reportee.StoreId ?? ''}`}
    />
    <CText
      look="hint"
      numberOfLines={1}
      textMessage={[reportee.Region, reportee.Circle].filter(Boolean).join(', ')}
    />
  </View>
);

/**
 * Takes the free width of the surrounding row.
 */
const styles = StyleSheet.create({ facts: { flex: 1, gap: 2 } });
