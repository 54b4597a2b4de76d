import type { ComponentProps, ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { type InPlace, Nothing } from '@/components/lists/Answer';
import { HighSheet } from '@/components/sheets/HighSheet';
import { colors } from '@/core/theme';
import { isEmpty } from '@/core/utils';
import type { Requested } from '@/state/useRequest';
import { LabelledValue } from './LabelledValue';

/** Each row has one or two values. */
export type FactRows = ComponentProps<typeof LabelledValue>[][];

/** The details of a request. */
export const Facts = ({ rows }: { rows: FactRows }) => (
  <View style={styles.card}>
    {rows.map((row) => (
      <View key={row[0].label} style={styles.row}>
        {row.map((fact) => (
          <LabelledValue key={fact.label} numberOfLines={0} {...fact} style={styles.fact} />
        ))}
      </View>
    ))}
  </View>
);

interface Props<Details> extends Pick<InPlace, 'emptyText' | 'errorText'> {
  title: string;
  request: Requested<Details>;
  getFacts: (details: Details) => FactRows;
  /** Shows the status. */
  renderBadge: (details: Details) => ReactNode;
  /** Shows the possible actions. */
  renderButtons: (details: Details) => ReactNode;
}

/** A sheet with the current details of a request. */
export const RequestSheet = <Details,>(props: Props<Details>) => {
  const { title, request, getFacts, renderBadge, renderButtons, ...texts } = props;
  const { data, isLoading, error } = request;
  const isShown = !isLoading && isEmpty(error) && !isEmpty(data);
  return (
    <HighSheet
      title={title}
      flexValue={0.3}
      aside={isShown && renderBadge(data)}
      footer={isShown && renderButtons(data)}
    >
      {isShown ? <Facts rows={getFacts(data)} /> : <Nothing request={request} {...texts} />}
    </HighSheet>
  );
};

const styles = StyleSheet.create({
  card: {
    gap: 18,
    marginTop: 8,
    padding: 16,
    borderWidth: 1,
    borderRadius: 10,
    borderColor: colors.dividerColor,
  },
  row: { flexDirection: 'row', gap: 12 },
  fact: { flex: 1 },
});
