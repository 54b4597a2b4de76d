import { StyleSheet, View } from 'react-native';
import { CText } from '@/components/CText';
import { Amount } from '@/components/dashboards/Amount';
import { FiguresCard, type Shown } from '@/components/dashboards/FiguresCard';
import type { Headline, RiderStats } from '@/components/dashboards/records';
import { getCurrentBrand } from '@/core/config';
import { BRANDS } from '@/core/constants';
import { getText } from '@/core/texts';
import { getRiderVariationColor } from '@/core/utils/dashboard';
import { useAppState } from '@/state/hooks';
import { CircularProgress } from './CircularProgress';

interface FiguresProps {
  card: Headline;
  /** The unit of the number beside the sales, such as "Orders". */
  type: string;
  /** The label of the ring. */
  progressText: string;
  riderData?: RiderStats | null;
  /** For a part of the sales: the ring shows its share, and there is no target. */
  isPart?: boolean;
}

const Riders = ({ riderData }: { riderData: RiderStats }) => {
  const { active_riders = 'NA', variation_percentage = 'NA' } = riderData.response ?? {};
  return (
    <Amount
      value={active_riders}
      unit={getText('Riders')}
      variation={variation_percentage}
      color={getRiderVariationColor(variation_percentage)}
    />
  );
};

/** The sales with their change and the progress towards the target. */
export const HeadlineFigures = ({
  card,
  type,
  progressText,
  riderData,
  isPart = false,
}: FiguresProps) => {
  const hasRiders = useAppState(({ appRating }) => appRating.appConfigDetails?.RiderStats === true);
  return (
    <View style={styles.row}>
      <View style={styles.figures}>
        <CText look="subtitle" role="heading" textMessage={card.key ?? card.label} />
        <Amount
          look="figure"
          value={card.salesToday}
          variation={card.salesVariation}
          color={card.salesVarianceColor}
        />
        {card.dopAmount ? (
          <Amount
            name="POD"
            value={card.dopAmount}
            variation={card.dopVariation}
            color={card.dopVariationColor}
          />
        ) : null}
        <Amount
          value={card.ordersToday}
          {...(card.dopAmount ? { name: type } : { unit: type })}
          variation={card.ordersVariation}
          color={card.ordersVarianceColor}
        />
        {riderData && hasRiders && !isPart && !getCurrentBrand(BRANDS.TIRVANE) ? (
          <Riders riderData={riderData} />
        ) : null}
      </View>
      <CircularProgress
        percent={String(card.targetPercentage ?? '-').replaceAll('%', '')}
        text={progressText}
        target={isPart ? undefined : (card.targetSales ?? '-')}
      />
    </View>
  );
};

/** The headline figures of a section. */
export const DetailsSalesCard = ({
  request,
  data,
  ...rest
}: Shown<Headline> & Omit<FiguresProps, 'card'>) => (
  <FiguresCard request={request} data={data}>
    {(card) => <HeadlineFigures card={card} {...rest} />}
  </FiguresCard>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  figures: { flex: 1, gap: 6 },
});
