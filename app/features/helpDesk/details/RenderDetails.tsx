import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { CText } from '@/components/CText';
import { getText } from '@/core/texts';
import { readable } from '@/core/theme';
import { isEmpty } from '@/core/utils';
import { getStatusBgColor } from '../tickets';

interface Props {
  label: string;
  value?: string | null;
  color?: string;
}

/** A labelled value. Shows the label even if there is no value. */
export const RenderDetails = ({ label, value, color }: Props) => (
  <View style={styles.part}>
    <CText look="label" textMessage={label} />
    {isEmpty(value) ? null : <CText look="value" color={color} textMessage={value} />}
  </View>
);

export const StatusDetails = ({ status }: { status?: string | null }) => (
  <RenderDetails
    label={getText('status')}
    value={status ?? 'NA'}
    color={status ? readable(getStatusBgColor(status).color) : undefined}
  />
);

/** Two values side by side. */
export const Pair = ({ children }: { children: ReactNode }) => (
  <View style={styles.pair}>{children}</View>
);

const styles = StyleSheet.create({
  pair: { flexDirection: 'row', gap: 12 },
  part: { flexGrow: 1, flexBasis: 0, gap: 4 },
});
