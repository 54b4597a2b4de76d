import { StyleSheet, View } from 'react-native';
import { CText } from '@/components/CText';
import { Pill } from '@/components/Pill';
import { Touchable } from '@/components/Touchable';
import { NAVIGATION, navigate } from '@/core/navigation';
import { getText } from '@/core/texts';
import { colors } from '@/core/theme';
import { fontScaling } from '@/core/utils';
import { roundToOnePosition, roundToZeroPosition } from '@/core/utils/figures';
import { Amount } from './Amount';
import type { KpiItem } from './records';

interface Props {
  item: KpiItem;
  /** What the items are parts by, such as "Channel". */
  headerTitle?: string;
}

/** A part of the sales. With figures by the hour it opens them. */
export const KpiCard = ({ item, headerTitle = '' }: Props) => {
  const { label, relatedData } = item;
  const openTrend =
    relatedData &&
    (() =>
      navigate(NAVIGATION.HOURLYTRENDPOPUP, {
        rightDropDown: false,
        isOthers: true,
        relatedData,
        headerTitle,
      }));
  const Box = openTrend ? Touchable : View;
  return (
    <Box testID="kpiCard" onPress={openTrend} style={styles.card}>
      <View style={styles.head}>
        <CText look="strong" textMessage={label} numberOfLines={2} style={styles.label} />
        <Pill
          text={String(roundToZeroPosition(item.contributionPercentage) ?? '')}
          color={colors.themeColor}
          background={colors.aliceBlue}
          style={styles.share}
        />
      </View>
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
    </Box>
  );
};

const styles = StyleSheet.create({
  card: {
    width: Math.max(fontScaling(160), 150),
    padding: 10,
    borderRadius: 8,
    backgroundColor: colors.offGray,
  },
  head: { flexDirection: 'row', alignItems: 'flex-start', gap: 6, minHeight: 36, marginBottom: 4 },
  label: { flex: 1 },
  share: { alignSelf: 'flex-start', minHeight: 24, paddingVertical: 1, paddingHorizontal: 8 },
  orders: { marginTop: 6 },
});
