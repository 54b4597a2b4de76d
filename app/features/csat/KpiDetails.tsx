/*
 * Draws three rating cards side by side and lets the user pick one. `KpiDetails` hands each card
 * its own request and a press handler, while the chosen title stays with the parent, which learns
 * of a press through `setSelectedKPI`. A card shows a spinner while its request loads, then the
 * stars and the number of ratings, or a fallback text after an error. The selected card is marked
 * with a coloured border and an arrow.
 */
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { Card } from '@/components/Card';
import { CText } from '@/components/CText';
import { FittedText } from '@/components/FittedText';
import { getText } from '@/core/texts';
import { colors, getColorForValue, readable } from '@/core/theme';
import { isEmpty } from '@/core/utils';
import { useAppState } from '@/state/hooks';
import type { Requested } from '@/state/useRequest';
import { PointingArrow } from './PointingArrow';
import type { Ratings } from './records';
import type { Kpi } from './screens';
import { isServiceLoading } from './state';

interface CardProps {
  title: Kpi;
  request: Requested<Ratings>;
  /** Unset if a press opens another screen. */
  isSelected?: boolean;
  onPress: () => void;
}

/** The average rating of one subject. */
const KpiDetailCard = ({ title, request, isSelected, onPress }: CardProps) => {
  const { data, error, isLoading } = request;
  // A loading card gets no press handler, and it returns before `data` is read.
  if (isLoading) {
    return (
      <Card style={[styles.card, styles.loading, isSelected && styles.selected]}>
        <ActivityIndicator testID="loader" aria-label={title} color={colors.themeColor} />
        {isSelected ? <PointingArrow /> : null}
      </Card>
    );
  }
  // `data` must be an object even after a failed request, because this read doesn't wait for the
  // error check.
  const { totalstars, rating } = data.overallCardResponse ?? {};
  const isKnown = isEmpty(error);
  // An answer without figures counts as 0 stars and 0 ratings, but an error gives 'N/A' for both,
  // so a failure doesn't look like a bad rating.
  const [stars, ratings] = isKnown ? [totalstars ?? 0, rating ?? 0] : ['N/A', 'N/A'];
  return (
    <Card
      aria-label={`${title}: ${stars} ${getText('stars')}, ${ratings} ${getText('ratings')}`}
      aria-pressed={isSelected}
      // Phones don't know `aria-pressed`.
      aria-selected={isSelected}
      onPress={onPress}
      style={[styles.card, isSelected && styles.selected]}
    >
      <View style={styles.figures}>
        <FittedText
          look="figure"
          color={readable(getColorForValue(isKnown ? stars : 'NA'))}
          textMessage={stars}
        />
        <View>
          <CText look="caption" color={colors.black} textMessage={ratings} numberOfLines={1} />
          <CText look="caption" textMessage={getText('ratings')} numberOfLines={1} />
        </View>
      </View>
      <CText look={isSelected ? 'subtitle' : 'label'} textMessage={title} />
      {isSelected ? <PointingArrow /> : null}
    </Card>
  );
};

interface Props {
  requests: Record<Kpi, Requested<Ratings>>;
  /** Unset on the home screen. */
  selectedKPI?: Kpi;
  setSelectedKPI: (kpi: Kpi) => void;
}

/** The average ratings of products, orders and service. */
export const KpiDetails = ({ requests, selectedKPI, setSelectedKPI }: Props) => {
  const isSectionBusy = useAppState(isServiceLoading);
  // While this is true, a press stops at `isBusy ||` and the selection stays as it is.
  const isBusy = requests.Product.isLoading || requests.Order.isLoading || isSectionBusy;
  return (
    <View style={styles.cards}>
      {(['Product', 'Order', 'Service'] as const).map((title) => (
        <KpiDetailCard
          key={title}
          title={title}
          request={requests[title]}
          isSelected={selectedKPI && title === selectedKPI}
          onPress={() => isBusy || setSelectedKPI(title)}
        />
      ))}
    </View>
  );
};

/**
 * `card` reserves a transparent bottom border of 4, so that selecting a card recolours the border
 * without making it thicker. `selected` must come after `card` in a style list to win.
 */
const styles = StyleSheet.create({
  // The arrow must be drawn above the content below.
  cards: { flexDirection: 'row', gap: 6, zIndex: 1 },
  card: {
    flex: 1,
    gap: 4,
    minHeight: 80,
    padding: 8,
    borderBottomWidth: 4,
    borderColor: 'transparent',
  },
  loading: { alignItems: 'center', justifyContent: 'center' },
  selected: { borderColor: colors.themeColor },
  figures: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'space-between',
    columnGap: 4,
  },
});
