import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import type { Requested } from '@/state/useRequest';
import { RefreshInfo } from './RefreshInfo';

interface Props {
  /** The number of stores and the time of the last update. */
  data: { totalStores?: number | null; refreshInfo?: string | null } | null | undefined;
  unit?: string;
  /** All requests of the section. The refresh button repeats them. */
  requests: readonly Pick<Requested<unknown>, 'reload'>[];
  children: ReactNode;
}

/** The cards of a dashboard section with the time of the last update. */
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
