/*
 * Breaks sales and orders down into boxes that lie side by side, one for each entry of cardsData.
 * The card gets the request and the entries, and calls the function inside it with the list to
 * draw. Today's sales are passed on as they come, while the orders and both variations are rounded
 * to one position first. A box also gets its share and its related figures, along with the title
 * for them.
 */
import { StyleSheet } from 'react-native';
import { CText } from '@/components/CText';
import { Amount } from '@/components/dashboards/Amount';
import { CardTitle } from '@/components/dashboards/CardTitle';
import { FiguresCard, type Shown } from '@/components/dashboards/FiguresCard';
import { KpiBox } from '@/components/dashboards/KpiBox';
import type { KpiRow } from '@/components/dashboards/records';
import { SideRow } from '@/components/dashboards/SideRow';
import { getText } from '@/core/texts';
import { roundToOnePosition } from '@/core/utils/figures';

/**
 * The request and the data come from Shown. The title is optional: CancellationDetails, for one,
 * leaves it out.
 */
interface Props extends Shown<KpiRow> {
  /** The kind of breakdown, such as "Channel". The title of the hourly figures. */
  headerTitle?: string;
}

/** The parts of the sales as a horizontal list. */
export const ByOtherKpiCard = ({ request, data, headerTitle }: Props) => (
  <FiguresCard request={request} data={data?.cardsData}>
    {(items) => (
      <>
        <CardTitle title={data?.title} note={data?.mtdVsLmtdLabel} />
        <SideRow>
          {items.map((item, index) => (
            <KpiBox
              key={index}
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
          ))}
        </SideRow>
      </>
    )}
  </FiguresCard>
);

/**
 * Sets the orders apart from the sales above them.
 */
const styles = StyleSheet.create({ orders: { marginTop: 6 } });
