import { useFocusEffect } from '@react-navigation/native';
import { useCallback } from 'react';
import { ActivityIndicator, FlatList, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { CButton } from '@/components/buttons/CButton';
import { CText } from '@/components/CText';
import { ListEnd } from '@/components/lists/ListEnd';
import { StatusError } from '@/components/lists/StatusError';
import { shadows } from '@/components/styles';
import { oloRevamp } from '@/core/constants/shared';
import { getText } from '@/core/texts';
import { colors, fonts, Images } from '@/core/theme';
import { fontScaling, isEmpty } from '@/core/utils';
import { useAppState, useDispatch } from '@/state/hooks';
import { Pulse } from '../Pulse';
import type { StoreRow } from '../records';
import { fetchOloNewBulkLiveStatus } from '../state';
import { useAnswered } from '../useAnswered';
import { getNextPage, PAGE_SIZE } from './liveStatus';

const { bulkStatus, channel, channelStatus } = oloRevamp;
const CHANNELS = Object.values(channel.id);

const PULSES: Record<string, 'green' | 'red'> = {
  [channelStatus.active]: 'green',
  [channelStatus.inactive]: 'red',
};

const TableHeader = () => (
  <View style={[styles.row, styles.header]}>
    <CText textMessage={bulkStatus.store} style={[styles.store, styles.heading]} />
    <View style={styles.channels}>
      {Object.values(bulkStatus.channelHeader).map((name) => (
        <CText
          key={name}
          textMessage={name}
          numberOfLines={1}
          style={[styles.channel, styles.heading]}
        />
      ))}
    </View>
  </View>
);

const Store = ({ item }: { item: StoreRow }) => (
  <View testID="clusterStore" style={styles.row}>
    <View style={styles.store}>
      <CText textMessage={item.storeId} numberOfLines={1} style={styles.storeId} />
      <CText textMessage={item.storeAddress} numberOfLines={1} style={styles.address} />
    </View>
    <View style={styles.channels}>
      {CHANNELS.map((type) => {
        const status = item.channels?.find(({ channelType }) => channelType === type);
        return (
          <View key={type} style={styles.channel}>
            <Pulse color={PULSES[status?.channelStatus ?? ''] ?? 'grey'} size={fontScaling(25)} />
          </View>
        );
      })}
    </View>
  </View>
);

/** The channels of all stores of a cluster as a table. */
export const OloLiveStatusBulkList = () => {
  const dispatch = useDispatch();
  const { bottom } = useSafeAreaInsets();
  const {
    ololiveStatusBulkList: rows,
    ololiveStatusBulkListLoader: isLoading,
    ololiveStatusBulkListLoadMore: isLoadingMore,
    ololiveStatusBulkListError: error,
  } = useAppState((state) => state.oloRevampState);
  const storeCount = useAppState((state) => state.homeState.employeeDetails?.stores?.length ?? 0);

  const answered = useAnswered(isLoading);

  const load = useCallback(() => {
    dispatch(fetchOloNewBulkLiveStatus(0, PAGE_SIZE));
  }, [dispatch]);
  useFocusEffect(load);
  const loadMore = () => {
    const page = getNextPage(rows, storeCount);
    if (page !== undefined) dispatch(fetchOloNewBulkLiveStatus(page, PAGE_SIZE, true));
  };

  if (isLoading || !answered) {
    return (
      <View style={styles.middle}>
        <ActivityIndicator testID="clusterLoader" size="large" color={colors.themeColor} />
      </View>
    );
  }
  if (rows.length === 0) {
    return (
      <StatusError
        picture={Images.olo_revamp.noSignal}
        text={getText('liveStatusErrorMsg')}
        onRefresh={load}
      />
    );
  }
  return (
    <View style={[styles.tab, { paddingBottom: bottom + 16 }]}>
      <View style={styles.table}>
        <TableHeader />
        <FlatList
          testID="clusterTable"
          data={rows}
          keyExtractor={({ storeId }) => storeId}
          renderItem={({ item }) => <Store item={item} />}
          showsVerticalScrollIndicator={false}
          contentContainerStyle={styles.rows}
          // A page that didn't come is asked for by hand.
          onEndReached={() => isEmpty(error) && loadMore()}
          onEndReachedThreshold={0.1}
          ListFooterComponent={
            <ListEnd isLoading={isLoadingMore} error={error} onRetry={loadMore} />
          }
        />
      </View>
      <CButton
        testID="tapToRefreshBtn"
        buttonText={getText('tapToRefresh')}
        isDisable={isLoadingMore}
        onButtonClick={load}
        buttonStyle={styles.button}
      />
    </View>
  );
};

const styles = StyleSheet.create({
  tab: { flex: 1, gap: 12, paddingTop: 14, paddingHorizontal: 16 },
  middle: { flex: 1, justifyContent: 'center' },
  table: { ...shadows.revamp.small, flex: 1, borderRadius: 10, backgroundColor: colors.white },
  // The last store can be scrolled clear of the floating button.
  rows: { paddingBottom: 110 },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    paddingVertical: 10,
    paddingHorizontal: 12,
    borderTopWidth: 1.5,
    borderColor: colors.blueishWhite,
  },
  header: { borderTopWidth: 0 },
  heading: {
    color: colors.grayVariant,
    fontSize: fontScaling(12),
    fontFamily: fonts.families2.semiBold,
  },
  store: { flex: 2, paddingRight: 8 },
  channels: { flex: 3, flexDirection: 'row' },
  channel: { flex: 1, alignItems: 'center', textAlign: 'center' },
  storeId: {
    color: colors.darkerBlue,
    fontSize: fontScaling(14),
    fontFamily: fonts.families2.semiBold,
  },
  address: {
    marginTop: 2,
    color: colors.grayVariant,
    fontSize: fontScaling(12),
    fontFamily: fonts.families2.regular,
  },
  button: { marginTop: 0, height: 48, borderRadius: 8 },
});
