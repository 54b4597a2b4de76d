import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import type { Requested } from '@/state/useRequest';
import { RefreshInfo } from './RefreshInfo';

interface Props {
  /** Tells what all the figures cover. */
  data: { totalStores?: number | null; refreshInfo?: string | null } | null | undefined;
  unit?: string;
  /** All that the section shows: its button asks for them anew. */
  requests: readonly Pick<Requested<unknown>, 'reload'>[];
  children: ReactNode;
}

/** The cards of a dashboard's section, below what they cover and how fresh they are. */
export const FiguresSection = ({ data, unit, requests, children }: Props) => (
  <View style={styles.cards}>
    <RefreshInfo
      testID="refresh-button"
      data={data}
      unit={unit}
      onRefreshIconPress={() => {
        for (const { reload } of requests) reload();
      }}
    />
    {children}
  </View>
);

const styles = StyleSheet.create({ cards: { gap: 12 } });
