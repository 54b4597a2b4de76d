import { StyleSheet, View } from 'react-native';
import { OloHWButton } from '@/components/buttons/OloHWButton';
import { Card } from '@/components/Card';
import { CText } from '@/components/CText';
import { WidgetHeader } from '@/components/headers/WidgetHeader';
import { Figures } from '@/components/insights/Figures';
import { PERIODS } from '@/components/insights/periods';
import { Nothing } from '@/components/lists/Answer';
import { ListFilters } from '@/components/lists/ListFilters';
import { Detail } from '@/components/requests/Detail';
import { NOT_AV } from '@/core/constants/shared';
import { getStoreID } from '@/core/session';
import { getText } from '@/core/texts';
import { Images } from '@/core/theme';
import { isEmpty } from '@/core/utils';
import { checkShowAllWidget } from '@/state/employee';
import { useAppState } from '@/state/hooks';
import { recordHomeClick } from '../doors';
import type { InventoryInsights } from '../records';
import { getFigure, openReportOf, useInsights } from './useInsights';

const { home, inventory } = Images.images;

const OneStore = ({ inventoryStoreInsights: stores }: InventoryInsights) => {
  const current = useAppState(getStoreID);
  const { totalOffProducts, totalOffItems } =
    stores?.find(({ storeId }) => storeId === current) ?? {};
  return (
    <Figures
      figures={[
        {
          icon: inventory.productsoff,
          ...getFigure(totalOffProducts, 'productTurnedOff', 'ProductsTurnedOff'),
        },
        {
          icon: inventory.itemsoff,
          ...getFigure(totalOffItems, 'itemTurnedOff', 'itemsTurnedOff'),
        },
      ]}
    />
  );
};

const MOST = 3;

const AllStores = ({
  allInventoryStoresInsight: all,
  inventoryStoreInsights,
}: InventoryInsights) => (
  <>
    <Figures
      figures={[
        {
          icon: home.storesOffline,
          ...getFigure(all?.totalOffProducts, 'productTurnedOff', 'ProductsTurnedOff'),
        },
        {
          icon: home.requestsApproved,
          ...getFigure(
            all?.totalOffRequests,
            'totalInventoryOffRequest',
            'totalInventoryOffRequests',
          ),
        },
      ]}
    />
    <CText look="strong" role="heading" textMessage={getText('topStoresInv')} />
    {inventoryStoreInsights
      ?.slice(0, MOST)
      .map(({ storeId, storeAddress, totalOffProducts = 0 }) => (
        <View key={storeId} testID="topStore" style={styles.row}>
          <View style={styles.wide}>
            <Detail
              icon={Images.images.requestCard.storeVector}
              label={`${getText('storeID')}${storeId ?? NOT_AV}`}
              value={storeAddress ?? NOT_AV}
            />
          </View>
          <CText
            look="strong"
            textMessage={`${totalOffProducts} ${getText(totalOffProducts < 2 ? 'productSmall' : 'productsSmall')}`}
          />
        </View>
      ))}
  </>
);

/** How many items were off in the home's store, or in all stores with the most affected one. */
export const InventoryInsightWidget = () => {
  const { period, choose, request, insights } = useInsights();
  const isAllStores = useAppState((state) => checkShowAllWidget(state.homeState));
  const Insights = isAllStores ? AllStores : OneStore;
  const viewMore = () => {
    recordHomeClick('viewMoreWithArrow');
    openReportOf(period);
  };
  return (
    <Card testID="inventoryInsightWidget" style={styles.card}>
      <WidgetHeader title={getText('inventoryInsight')}>
        <OloHWButton testID="viewMore" label={getText('viewMoreWithArrow')} onPress={viewMore} />
      </WidgetHeader>
      <ListFilters
        filters={PERIODS}
        selected={period}
        onSelect={(next) => next !== period && !request.isLoading && choose(next)}
      />
      {request.isLoading || !isEmpty(request.error) ? (
        <Nothing request={request} />
      ) : (
        <Insights {...insights} />
      )}
    </Card>
  );
};

const styles = StyleSheet.create({
  card: { gap: 14, marginHorizontal: 16, paddingVertical: 16, paddingHorizontal: 20 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  wide: { flex: 1 },
});
