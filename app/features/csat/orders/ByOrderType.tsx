import { StyleSheet, View } from 'react-native';
import { CText } from '@/components/CText';
import { CardTitle } from '@/components/dashboards/CardTitle';
import { Titled } from '@/components/dashboards/Titled';
import { getText } from '@/core/texts';
import { colors, getColorForValue, readable } from '@/core/theme';
import { isEmpty } from '@/core/utils';
import { asList } from '@/core/utils/asList';
import type { Requested } from '@/state/useRequest';
import { RatingsCard } from '../RatingsCard';
import type { RatingCard, Ratings } from '../records';

interface CardProps {
  title?: string;
  value?: RatingCard['totalStars'];
  ratings: string;
}

const OrderTypeCard = ({ title, value = 'NA', ratings }: CardProps) => (
  <View testID="ratingCard" style={styles.card}>
    <CText look="label" textMessage={title} style={styles.title} />
    <View style={styles.figures}>
      <CText
        look="title"
        color={readable(getColorForValue(value), colors.offGray)}
        textMessage={value}
      />
      <CText look="caption" color={colors.black} textMessage={ratings} />
    </View>
  </View>
);

interface Props {
  request: Requested<Ratings>;
  title?: string;
  /** Puts the total first. */
  isOverallFirst?: boolean;
}

/** The ratings by order type, two to a row. */
export const ByOrderType = ({
  request,
  title = getText('byOrderType'),
  isOverallFirst = false,
}: Props) => {
  const cards = asList(request.data.otherCardsResponse);
  const overall = isOverallFirst && cards.find(({ key }) => key === 'overall');
  // Without any ratings only the title is shown.
  if (!cards.length && !request.isLoading && isEmpty(request.error)) {
    return <CardTitle title={title} />;
  }
  return (
    <Titled title={title}>
      <RatingsCard
        request={request}
        loaderID="loader"
        data={overall ? [overall, ...cards.filter((card) => card !== overall)] : cards}
      >
        {(shown) => (
          <View style={styles.grid}>
            {shown.map(({ key, totalStars, rating = 'NA' }, index) => (
              <OrderTypeCard
                key={index}
                title={key}
                value={totalStars}
                ratings={`${rating} ${getText('ratings')}`}
              />
            ))}
          </View>
        )}
      </RatingsCard>
    </Titled>
  );
};

const styles = StyleSheet.create({
  grid: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between', rowGap: 8 },
  card: { width: '48.5%', gap: 2, padding: 10, borderRadius: 8, backgroundColor: colors.offGray },
  title: { textTransform: 'capitalize' },
  figures: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'baseline', columnGap: 8 },
});
