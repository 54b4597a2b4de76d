import { StyleSheet, View } from 'react-native';
import { FigureBox } from '@/components/dashboards/FigureBox';
import { getCurrentBrand } from '@/core/config';
import { BRANDS } from '@/core/constants';
import { getText } from '@/core/texts';
import { getRiderVariationColor } from '@/core/utils/dashboard';
import type * as Sales from '../records';
import { DeliveryTimes } from './DeliveryTimes';

const hasRiders = !getCurrentBrand(BRANDS.TIRVANE) && !getCurrentBrand(BRANDS.SRI_LANKA);

const TODAY = getText('today');
const LAST_WEEK = getText('allComparison');

export const Sold = ({ cardData, riders }: Sales.TotalSales & { riders: Sales.RiderStats }) => {
  const sold = cardData?.[0];
  if (!sold) return null;
  const { active_riders, variation_percentage } = riders.response ?? {};
  const reached =
    sold.targetPercentage && ` (${String(sold.targetPercentage).replaceAll('%', '')}%)`;
  return (
    <>
      <FigureBox
        title={getText('Sales')}
        figures={[
          { value: sold.targetSales || 'NA', caption: getText('target') },
          {
            value: sold.salesToday ? `${sold.salesToday}${reached ?? ''}` : 'NA',
            caption: getText('todayVsTarget'),
            isLong: true,
          },
          {
            value: sold.salesVariation || 'NA',
            color: sold.salesVarianceColor,
            caption: LAST_WEEK,
          },
        ]}
      />
      <View style={styles.row}>
        <FigureBox
          title={getText('Orders')}
          figures={[
            { value: sold.ordersToday || 'NA', caption: TODAY },
            {
              value: sold.ordersVariation || 'NA',
              color: sold.ordersVarianceColor,
              caption: LAST_WEEK,
            },
          ]}
          style={styles.part}
        />
        {hasRiders ? (
          <FigureBox
            title={getText('Riders')}
            figures={[
              { value: active_riders || 'NA', caption: TODAY },
              {
                value: variation_percentage || 'NA',
                color: getRiderVariationColor(variation_percentage),
                caption: LAST_WEEK,
                isLong: true,
              },
            ]}
            style={styles.part}
          />
        ) : null}
      </View>
    </>
  );
};

const ComparedBox = ({
  label,
  salesToday,
  salesVariation,
  varianceColor,
}: Sales.ComparedFigure) => (
  <FigureBox
    title={label ?? 'NA'}
    figures={[
      { value: salesToday || 'NA', caption: TODAY },
      { value: salesVariation || 'NA', color: varianceColor, caption: LAST_WEEK },
    ]}
  />
);

export const Compared = ({ cardData }: Sales.HomeCard<Sales.ComparedFigure>) =>
  cardData?.slice(0, 2).map((figure, index) => <ComparedBox key={index} {...figure} />);

export const Cancelled = ({ cardData }: Sales.HomeCard<Sales.Cancelled>) => {
  const cancelled = cardData?.[0];
  if (!cancelled) return null;
  const { cancelledSalesBySource: sources } = cancelled;
  return (
    <>
      <FigureBox
        title={cancelled.label}
        figures={[
          { value: cancelled.cancelValuePercentage || 'NA', caption: getText('ofSales') },
          { value: cancelled.cancelledValueToday || 'NA', caption: TODAY },
          {
            value: cancelled.cancelValueVariation || 'NA',
            color: cancelled.varianceColor,
            caption: LAST_WEEK,
          },
        ]}
      />
      {sources ? (
        <FigureBox
          title={getText('topReasons')}
          figures={[
            { value: sources[0]?.source || 'NA', caption: getText('Reason') },
            { value: sources[0]?.cancelledPercentage || 'NA', caption: getText('ofOrders') },
            null,
          ]}
        />
      ) : null}
    </>
  );
};

export const Discounted = ({ cardData }: Sales.HomeCard<Sales.ComparedFigure>) => {
  const [discounts, loyalty] = cardData ?? [];
  return (
    <>
      {discounts ? <ComparedBox {...discounts} /> : null}
      {loyalty ? (
        <FigureBox
          title={loyalty.label}
          figures={[{ value: loyalty.salesToday || 'NA', caption: TODAY }]}
        />
      ) : null}
    </>
  );
};

const DELIVERY_COLUMNS = [
  { name: getText('totalDeliveriesExt'), field: 'totalOrdersPercentage' },
  { name: LAST_WEEK, field: 'orderVariation' },
] as const;

export const Delivered = ({ cardData }: Sales.HomeCard<Sales.Delivered>) => (
  <DeliveryTimes rows={cardData ?? []} columns={DELIVERY_COLUMNS} />
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
  part: { flex: 1 },
});
