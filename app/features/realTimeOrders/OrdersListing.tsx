import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { CsatHeader } from '@/components/headers/CsatHeader';
import { CustomTabs } from '@/components/lists/CustomTabs';
import { useParams } from '@/core/navigation';
import { colors } from '@/core/theme';
import { CommentsList } from './CommentsList';
import { ConcernsList } from './ConcernsList';
import { TABS } from './tabs';

/** Customers' concerns and comments about a store's orders. */
export const OrdersListing = () => {
  const { type } = useParams('ORDERS_LISTING');
  const { top } = useSafeAreaInsets();
  const [tab, setTab] = useState(TABS.find((title) => title === type) ?? TABS[0]);
  return (
    <View style={[styles.screen, { paddingTop: top }]}>
      <CsatHeader
        upperText="Real Time Orders"
        lowerText="Updated every hour"
        from="realTimeOrders"
      />
      <View style={styles.tabs}>
        <CustomTabs
          tabs={TABS}
          selectedTab={tab}
          handleTabPress={setTab}
          customTabStyle={styles.tab}
        />
      </View>
      {tab === TABS[0] ? <ConcernsList /> : <CommentsList />}
    </View>
  );
};

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.lightWhite },
  tabs: { paddingHorizontal: 12 },
  tab: { justifyContent: 'center', minHeight: 44, marginTop: 4, marginBottom: 12 },
});
