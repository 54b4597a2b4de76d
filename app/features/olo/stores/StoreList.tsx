import { FlatList, Image, StyleSheet, View } from 'react-native';
import { CText } from '@/components/CText';
import { BackTitle } from '@/components/headers/BackTitle';
import { Nothing } from '@/components/lists/Answer';
import { Pill } from '@/components/Pill';
import { ScreenContainerHOC } from '@/components/sheets/ScreenContainerHOC';
import { Touchable } from '@/components/Touchable';
import { handleRecordUserInteractionForListItem } from '@/core/analytics';
import { AppConstants } from '@/core/constants';
import { getCurrentRouteName } from '@/core/navigation';
import { getText } from '@/core/texts';
import { colors, Images } from '@/core/theme';
import { fontScaling } from '@/core/utils';
import type { Requested } from '@/state/useRequest';

const OLO = AppConstants.INV_CHANNEL_OLO;

export interface ListedStore {
  storeId: string;
  address?: string;
  /** Of the stores with inventory requests. */
  storeAddress?: string;
  /** The names of the channels, or how many they are. */
  channels?: string | number;
  duration?: number;
}

interface Props<Store> {
  title: string;
  /** Whether the stores take orders, where that is worth telling. */
  isOnline?: boolean;
  request: Requested<Store[]>;
  /** What the channels of a store are called in its line. */
  channelsLabel?: string;
  onSelect: (store: Store) => void;
}

/** Stores with something to look after; each leads to where that is done. */
export const StoreList = <Store extends ListedStore>({
  title,
  isOnline,
  request,
  channelsLabel = getText('Channel'),
  onSelect,
}: Props<Store>) => {
  const renderStore = ({ item }: { item: Store }) => {
    const { storeId, address, storeAddress, channels, duration } = item;
    return (
      <Touchable
        testID="storeRow"
        style={styles.store}
        onPress={() => {
          handleRecordUserInteractionForListItem(getCurrentRouteName(), storeId, OLO);
          onSelect(item);
        }}
      >
        <Image source={Images.images.requestCard.storeVector} style={styles.icon} />
        <View style={styles.texts}>
          <CText look="strong" textMessage={`${getText('storeId')}${storeId}`} numberOfLines={1} />
          <CText look="hint" textMessage={address ?? storeAddress} numberOfLines={1} />
          {channels && duration ? (
            <CText
              look="caption"
              textMessage={`${channelsLabel} : ${channels} - ${getText('Duration')} : ${duration} ${getText('mins')}`}
              numberOfLines={2}
            />
          ) : null}
        </View>
        <Image source={Images.images.arrow.rightArrowNew} style={styles.arrow} />
      </Touchable>
    );
  };

  return (
    <ScreenContainerHOC flexValue={0.3}>
      <View style={styles.header}>
        <BackTitle title={title} feature={OLO} />
        {isOnline === undefined ? null : (
          <Pill
            text={getText(isOnline ? 'online' : 'offline')}
            color={isOnline ? colors.themeColor : colors.red}
          />
        )}
      </View>
      <FlatList
        data={request.isLoading && request.answeredAt === undefined ? [] : request.data}
        keyExtractor={({ storeId }) => storeId}
        renderItem={renderStore}
        ListEmptyComponent={<Nothing request={request} emptyText={getText('noRecordFound')} />}
        showsVerticalScrollIndicator={false}
        style={styles.list}
        contentContainerStyle={styles.content}
      />
    </ScreenContainerHOC>
  );
};

const styles = StyleSheet.create({
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 12,
    marginTop: 10,
    paddingHorizontal: 20,
  },
  // The sheet keeps its height, however many stores there are.
  list: { flexBasis: 0 },
  content: { flexGrow: 1, paddingBottom: 20 },
  store: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    minHeight: 64,
    paddingVertical: 10,
    paddingHorizontal: 20,
    borderBottomWidth: 1,
    borderColor: colors.dividerColor,
  },
  icon: { width: fontScaling(22), height: fontScaling(22) },
  texts: { flex: 1, gap: 2 },
  arrow: { width: 18, height: 18 },
});
