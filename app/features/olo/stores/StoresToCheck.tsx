import { FlatList, Image, StyleSheet, View } from 'react-native';
import { CText } from '@/components/CText';
import { TitleRow } from '@/components/headers/TitleRow';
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
  /** For stores with inventory requests. */
  storeAddress?: string;
  /** The names or the number of the channels. */
  channels?: string | number;
  duration?: number;
}

interface Props<Store> {
  title: string;
  /** Whether the stores take orders; unset hides it. */
  isOnline?: boolean;
  request: Requested<Store[]>;
  /** The label before the channels. */
  channelsLabel?: string;
  onSelect: (store: Store) => void;
}

/** A list of stores that need attention. */
export const StoresToCheck = <Store extends ListedStore>({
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
          <CText
            look="strong"
            textMessage={`${getText('storeId')}${storeId ?? '-'}`}
            numberOfLines={1}
          />
          <CText look="hint" textMessage={storeAddress ?? address} numberOfLines={1} />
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
      <TitleRow title={title} feature={OLO} style={styles.header}>
        {isOnline === undefined ? null : (
          <Pill
            text={getText(isOnline ? 'online' : 'offline')}
            color={isOnline ? colors.themeColor : colors.red}
          />
        )}
      </TitleRow>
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
  header: { marginTop: 10, paddingHorizontal: 20 },
  // Keeps the height of the sheet for any number of stores.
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
