import { StyleSheet } from 'react-native';
import { CText } from '@/components/CText';
import { getText } from '@/core/texts';
import { roundToOnePosition } from '@/core/utils/figures';
import { Amount } from './Amount';
import { KpiBox } from './KpiBox';
import type { KpiItem } from './records';

interface Props {
  item: KpiItem;
  /** What the items are parts by, such as "Channel". */
  headerTitle?: string;
}

/** A part of the sales. With figures by the hour it opens them. */
export const KpiCard = ({ item, headerTitle }: Props) => (
  <KpiBox
    label={item.label}
    share={item.contributionPercentage}
    relatedData={item.relatedData}
    headerTitle={headerTitle}
  >
    <CText look="caption" textMessage={getText('Sales')} />
    <Amount
      value={item.salesToday}
      variation={roundToOnePosition(item.salesVariation)}
      color={item.salesVarianceColor}
    />
    <CText look="caption" textMessage={getText('Orders')} style={styles.orders} />
    <Amount
      value={roundToOnePosition(item.ordersToday)}
      variation={roundToOnePosition(item.ordersVariation)}
      color={item.ordersVarianceColor}
    />
  </KpiBox>
);

const styles = StyleSheet.create({ orders: { marginTop: 6 } });
