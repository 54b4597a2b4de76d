import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { CText } from '@/components/CText';
import { SideCard } from '@/components/dashboards/SideCard';
import { SideRow } from '@/components/dashboards/SideRow';
import { SalesDetailsScreen } from '@/core/constants/shared';
import type { HomeWidgetProps } from '@/core/homeParts';
import { NAVIGATION } from '@/core/navigation';
import { getText, type TextKey } from '@/core/texts';
import { colors } from '@/core/theme';
import { isEmpty } from '@/core/utils';
import type { Requested } from '@/state/useRequest';
import { RefreshButton } from '../cards/RefreshButton';
import type { HomeCard } from '../records';
import { ridersOf } from '../state';
import { CancellationCard, DeliveryCard, KeyFiguresAndPreOrderDiscount } from './dailyCards';
import { openDashboard } from './openDashboard';
import { TodaySales } from './TodaySales';
import { useDay } from './useDay';

const [SALES, CANCELLATIONS, DELIVERY, DISCOUNTS = SALES] = SalesDetailsScreen.salesCardsData;

/** Figures of the current business day in a horizontal list. */
export const DailySales = ({ refresh }: HomeWidgetProps) => {
  const { sales, keyFigures, cancelled, delivered, discounts, riders } = useDay({ atFocus: true });

  const cardOf = <Row,>(
    request: Requested<HomeCard<Row>>,
    fallback: TextKey,
    section = SALES,
    data: unknown = request.data.cardData,
  ) => ({
    request,
    data,
    title: (!isEmpty(data) && request.data.cardTitle) || getText(fallback),
    onOpen: () => openDashboard(NAVIGATION.SALESDETAILS, section),
  });

  const isSyncing = discounts.isLoading || sales.isLoading;

  return (
    <>
      <View style={styles.line}>
        <CText look="caption" textMessage={getText('allComparison')} />
        <CText
          look="caption"
          testID="syncTextId"
          textMessage={
            isSyncing ? getText('syncData') : (sales.data.refreshInfo ?? getText('lastSyncText'))
          }
          style={styles.text}
        />
        {isSyncing ? (
          <ActivityIndicator color={colors.themeColor} style={styles.loader} />
        ) : (
          <RefreshButton onPress={refresh} />
        )}
      </View>
      <SideRow>
        <SideCard {...cardOf(sales, 'totalSales')}>
          <TodaySales cardData={sales.data.cardData} riderData={ridersOf(riders)} />
        </SideCard>
        <SideCard {...cardOf(keyFigures, 'keyFigure')}>
          <KeyFiguresAndPreOrderDiscount cardData={keyFigures.data.cardData} />
        </SideCard>
        <SideCard
          {...cardOf(cancelled, 'cancellations', CANCELLATIONS, cancelled.data.cardData?.[0])}
        >
          <CancellationCard {...cancelled.data.cardData?.[0]} />
        </SideCard>
        <SideCard {...cardOf(delivered, 'delivery', DELIVERY)}>
          <DeliveryCard cardData={delivered.data.cardData} />
        </SideCard>
        <SideCard {...cardOf(discounts, 'preOrderDiscount', DISCOUNTS)}>
          <KeyFiguresAndPreOrderDiscount isFromDisCounts cardData={discounts.data.cardData} />
        </SideCard>
      </SideRow>
    </>
  );
};

const styles = StyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'center', minHeight: 44 },
  text: { flex: 1, marginLeft: 12, textAlign: 'right' },
  loader: { width: 44, marginRight: -10 },
});
