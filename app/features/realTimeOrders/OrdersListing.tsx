/*
 * Shows either the concerns or the comments under a shared header and tab bar. The route can name
 * the first tab; after that the choice lives in local state, and a press mounts the other list in
 * place of the current one.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { CsatHeader } from '@/components/headers/CsatHeader';
import { CustomTabs } from '@/components/lists/CustomTabs';
import { Screen } from '@/components/Screen';
import { useParams } from '@/core/navigation';
import { getText } from '@/core/texts';
import { CommentsList } from './CommentsList';
import { ConcernsList } from './ConcernsList';
import { TABS } from './tabs';

/** Customers' concerns and comments about a store's orders. */
export const OrdersListing = () => {
  const { type } = useParams('ORDERS_LISTING');
  // Only an exact title from TABS counts, so a missing or unknown type opens the concerns. The
  // initial value is used on mount only.
  const [tab, setTab] = useState(TABS.find((title) => title === type) ?? TABS[0]);
  return (
    <Screen>
      <CsatHeader
        upperText={getText('realTimeOrders')}
        lowerText={getText('updatedHourly')}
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
    </Screen>
  );
};

const styles = StyleSheet.create({
  tabs: { paddingHorizontal: 12 },
  tab: { justifyContent: 'center', minHeight: 44, marginTop: 4, marginBottom: 12 },
});
