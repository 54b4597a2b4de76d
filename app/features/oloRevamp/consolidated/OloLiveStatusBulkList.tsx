/*
 * Shows stores as a table with a pulsing dot for each channel type, loaded page by page. usePages
 * collects the rows and PagedList renders them, while the button below and the failure view both
 * reload from the start of the same request object. The rows have a fixed height, so the list can
 * work out positions without measuring. The header and the rows share their column styles to stay
 * aligned.
 */
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { CButton } from '@/components/buttons/CButton';
import { Card } from '@/components/Card';
import { CText } from '@/components/CText';
import { PagedList } from '@/components/lists/PagedList';
import { oloRevamp } from '@/core/constants/shared';
import { getText } from '@/core/texts';
import { colors, Images } from '@/core/theme';
import { fontScaling } from '@/core/utils';
import { useAppState } from '@/state/hooks';
import { usePages } from '@/state/useRequest';
import { Pulse } from '../Pulse';
import type { StoreRow } from '../records';
import { fetchOloNewBulkLiveStatus } from '../state';
import { StatusError } from './StatusError';

/**
 * Serves both the fetch and the check for the last page, which would disagree if only one of them
 * changed.
 */
const PAGE_SIZE = 10;
/**
 * Grows with the font scale but not below 50. The row style and getRowLayout must both use it, or
 * the list would scroll to wrong positions.
 */
const ROW_HEIGHT = Math.max(fontScaling(58), 50);

const { bulkStatus, channel, channelStatus } = oloRevamp;
/**
 * Sets the order of the dots in a row. The header takes its names from a different object, so both
 * must list the channels in the same order.
 */
const CHANNELS = Object.values(channel.id);

/**
 * A status that is not listed here falls back to grey in the row, as does a channel that the store
 * does not have.
 */
const PULSES: Record<string, 'green' | 'red'> = {
  [channelStatus.active]: 'green',
  [channelStatus.inactive]: 'red',
};

const TableHeader = () => (
  <View style={[styles.row, styles.header]}>
    <CText look="caption" textMessage={bulkStatus.store} style={styles.store} />
    <View style={styles.channels}>
      {Object.values(bulkStatus.channelHeader).map((name) => (
        <CText
          key={name}
          look="caption"
          textMessage={name}
          numberOfLines={1}
          style={styles.channel}
        />
      ))}
    </View>
  </View>
);

/**
 * Memoised, so loading another page does not render the existing rows again as long as their item
 * objects stay the same.
 */
const Store = memo(({ item }: { item: StoreRow }) => (
  <View testID="clusterStore" style={styles.row}>
    <View style={styles.store}>
      <CText look="strong" textMessage={item.storeId} numberOfLines={1} />
      <CText look="caption" textMessage={item.storeAddress} numberOfLines={1} />
    </View>
    <View style={styles.channels}>
      {CHANNELS.map((type) => {
        // Found by type and not by position, so a missing or reordered channel cannot shift the
        // dots into a wrong column.
        const status = item.channels?.find(({ channelType }) => channelType === type);
        return (
          <View key={type} style={styles.channel}>
            <Pulse color={PULSES[status?.channelStatus ?? ''] ?? 'grey'} size={fontScaling(25)} />
          </View>
        );
      })}
    </View>
  </View>
));

/**
 * At a height of 58, the row with index 3 starts at 174. This holds only while there is no gap or
 * separator between rows; the border is already part of the height.
 */
const getRowLayout = (_: unknown, index: number) => ({
  length: ROW_HEIGHT,
  offset: ROW_HEIGHT * index,
  index,
});

/**
 * Defined outside the component to remain the same function between renders, which spares the list
 * needless updates.
 */
const renderStore = ({ item }: { item: StoreRow }) => <Store item={item} />;

/** The channels of all stores of a cluster as a table. */
export const OloLiveStatusBulkList = () => {
  const storeCount = useAppState((state) => state.homeState.employeeDetails?.stores?.length ?? 0);
  // The first page is fetched even if the number of stores is still unknown. Later pages must
  // begin before the last store: with 25 stores, page 2 is fetched as 20 < 25, but page 3 gives
  // false as 30 is not.
  const stores = usePages(
    'oloRevampState',
    'ololiveStatusBulkList',
    (page) =>
      (page === 0 || page * PAGE_SIZE < storeCount) && fetchOloNewBulkLiveStatus(page, PAGE_SIZE),
    [],
    { atFocus: true },
  );
  // Hides the header and the refresh button together, so that neither frames an empty or failed
  // list.
  const isEmpty = stores.list.length === 0;

  return (
    <View style={styles.tab}>
      <Card style={styles.table}>
        {isEmpty ? null : <TableHeader />}
        <PagedList
          testID="clusterTable"
          request={stores}
          keyExtractor={({ storeId }) => storeId}
          renderItem={renderStore}
          getItemLayout={getRowLayout}
          // Small, because the rows are low.
          windowSize={3}
          maxToRenderPerBatch={4}
          updateCellsBatchingPeriod={16}
          contentContainerStyle={styles.rows}
          failure={
            <StatusError
              picture={Images.olo_revamp.noSignal}
              text={getText('liveStatusErrorMsg')}
              onRefresh={stores.reload}
            />
          }
        />
      </Card>
      {isEmpty ? null : (
        <CButton
          testID="tapToRefreshBtn"
          buttonText={getText('tapToRefresh')}
          isDisable={stores.isLoadingMore}
          onButtonClick={stores.reload}
        />
      )}
    </View>
  );
};

/**
 * The header combines the row style with its own height and no top border, so its padding and the
 * 2 to 3 split of the columns follow the rows.
 */
const styles = StyleSheet.create({
  tab: { flex: 1, gap: 12, paddingTop: 14, paddingBottom: 16, paddingHorizontal: 16 },
  table: { flex: 1, padding: 0 },
  // Leaves space for the floating button below the last store.
  rows: { flexGrow: 1, paddingBottom: 110 },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    height: ROW_HEIGHT,
    paddingHorizontal: 12,
    borderTopWidth: 1.5,
    borderColor: colors.blueishWhite,
  },
  header: { height: 44, borderTopWidth: 0 },
  store: { flex: 2, gap: 2, paddingRight: 8 },
  channels: { flex: 3, flexDirection: 'row' },
  channel: { flex: 1, alignItems: 'center', textAlign: 'center' },
});
