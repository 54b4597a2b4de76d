import { Image, StyleSheet, View } from 'react-native';
import { CText } from '@/components/CText';
import { box } from '@/components/dashboards/styles';
import { getText } from '@/core/texts';
import { colors, Images, readable } from '@/core/theme';
import type { Picture } from '@/core/theme/images';
import type * as Sales from '../records';
import { DeliveryTimes } from './DeliveryTimes';

const { money, shoppingBagOpen } = Images.images.sales;

interface KPIProps {
  imageUrl: Picture;
  title?: string | null;
  value?: string | null;
  variation?: string | null;
  varianceColor?: string | null;
  /** Last week's figure. */
  description?: string;
}

const KPICard = ({ imageUrl, title, value, variation, varianceColor, description }: KPIProps) => (
  <View style={styles.box}>
    <View style={styles.line}>
      <Image source={imageUrl} style={styles.icon} />
      <CText look="label" textMessage={title} style={styles.wide} />
      <CText
        look="subtitle"
        color={varianceColor ? readable(varianceColor, colors.offGray) : undefined}
        textMessage={variation}
      />
    </View>
    <View style={styles.line}>
      <CText look="figure" textMessage={value} style={styles.wide} />
      {description ? <CText look="caption" textMessage={description} /> : null}
    </View>
  </View>
);

interface KeyFiguresProps {
  cardData?: Sales.ComparedFigure[] | null;
  /** Also shows last week's figures. */
  isFromDisCounts?: boolean;
}

export const KeyFiguresAndPreOrderDiscount = ({
  cardData,
  isFromDisCounts = false,
}: KeyFiguresProps) =>
  cardData
    ?.slice(0, 2)
    .map(({ label, salesToday, salesVariation, salesLW, varianceColor }, index) => {
      const lastWeek = index ? `${salesLW ?? ''} ${getText('lw')}` : `₹${salesLW ?? ''}`;
      return (
        <KPICard
          key={index}
          imageUrl={index ? shoppingBagOpen : money}
          title={label}
          value={salesToday}
          variation={salesVariation}
          varianceColor={varianceColor}
          description={isFromDisCounts ? lastWeek : undefined}
        />
      );
    });

export const CancellationCard = ({
  label,
  cancelledValueToday,
  cancelValueVariation,
  varianceColor,
  cancelledSalesBySource,
}: Sales.Cancelled) => (
  <>
    <KPICard
      imageUrl={money}
      title={label}
      value={cancelledValueToday}
      variation={cancelValueVariation}
      varianceColor={varianceColor}
    />
    <View style={styles.sources}>
      {cancelledSalesBySource?.map(({ id, source, cancelledPercentage }, index) => (
        <View key={index} testID="cancelledSource" style={[styles.source, !index && styles.first]}>
          <CText
            look="label"
            color={index ? undefined : readable(colors.lightRedClr)}
            textMessage={id}
          />
          <CText look="body" textMessage={source} numberOfLines={1} style={styles.wide} />
          <CText
            look="strong"
            color={readable(index ? colors.themeColor : colors.lightRedClr)}
            textMessage={cancelledPercentage}
          />
        </View>
      ))}
    </View>
  </>
);

const COLUMNS = [
  { name: getText('Orders'), field: 'orders' },
  { name: '%', field: 'totalOrdersPercentage' },
  { name: getText('lw'), field: 'orderVariation' },
] as const;

export const DeliveryCard = ({ cardData }: { cardData?: Sales.Delivered[] | null }) => (
  <DeliveryTimes rows={cardData ?? []} columns={COLUMNS} />
);

const styles = StyleSheet.create({
  box: { ...box, gap: 4, marginBottom: 8 },
  line: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  icon: { width: 22, height: 22, resizeMode: 'contain' },
  wide: { flex: 1 },
  sources: { borderRadius: 8, backgroundColor: colors.offGray },
  source: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    minHeight: 32,
    paddingHorizontal: 10,
  },
  first: { borderRadius: 8, backgroundColor: colors.lightWarning },
});
