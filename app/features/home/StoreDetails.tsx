import { useEffect } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { CText } from '@/components/CText';
import { CRadioButton } from '@/components/inputs/CRadioButton';
import { ScrollScreenContainerHOC } from '@/components/sheets/ScrollScreenContainerHOC';
import { Touchable } from '@/components/Touchable';
import {
  handleRecordUserInteractionForImageClick,
  handleRecordUserInteractionForListItem,
  screens,
} from '@/core/analytics';
import { tellFeatures } from '@/core/feature';
import { getCurrentRouteName, navigateHome } from '@/core/navigation';
import { getText } from '@/core/texts';
import { colors, Images } from '@/core/theme';
import { fontScaling } from '@/core/utils';
import { fetchStoreDetailAction, type ListedStore, selectStore } from '@/state/employee';
import { useAppState, useDispatch } from '@/state/hooks';

const Dot = ({ isOffline }: { isOffline: boolean }) => (
  <View style={[styles.dot, isOffline && styles.offline]} />
);

const Store = ({ store }: { store: ListedStore }) => {
  const dispatch = useDispatch();
  const isCurrent = useAppState(({ homeState }) => homeState.storeId === store.storeCode);
  const isOffline = store.status === 'offline';

  const choose = () => {
    handleRecordUserInteractionForListItem(getCurrentRouteName(), screens.oloOffStore.store);
    dispatch(selectStore(store.storeCode));
    tellFeatures('whenStoreIsChosen', { storeId: store.storeCode });
    navigateHome();
  };

  return (
    <View style={styles.store}>
      <View>
        <Image source={Images.images.checkList.store} resizeMode="contain" style={styles.picture} />
        <View style={styles.corner}>
          <Dot isOffline={isOffline} />
        </View>
      </View>
      <View style={styles.texts}>
        <CText look="strong" textMessage={`${getText('storeId')} ${store.storeCode}`} />
        <CText look="caption" textMessage={`${store.address}, ${store.city}`} />
        {isOffline ? (
          <CText
            look="caption"
            textMessage={`${getText('Channel')} : ${store.noOfChannel} - ${getText('Duration')} : ${store.duration} mins`}
          />
        ) : null}
      </View>
      <CRadioButton isCheck={isCurrent} onRadioButtonPress={choose} />
    </View>
  );
};

/** The old store picker. */
export const StoreDetails = () => {
  const dispatch = useDispatch();
  const stores = useAppState((state) => state.StoreDetailState.prevStoreList);
  useEffect(() => {
    dispatch(fetchStoreDetailAction());
  }, [dispatch]);

  const goHome = () => {
    handleRecordUserInteractionForImageClick(getCurrentRouteName(), getText('Back'));
    navigateHome();
  };

  return (
    <ScrollScreenContainerHOC>
      <View style={styles.header}>
        <Touchable style={styles.back} onPress={goHome}>
          <Image source={Images.images.back_arrow} resizeMode="contain" style={styles.arrow} />
          <CText look="title" textMessage={getText('selectStore')} />
        </Touchable>
        <Dot isOffline={false} />
        <CText look="caption" textMessage={getText('online')} />
        <Dot isOffline />
        <CText look="caption" textMessage={getText('offline')} />
      </View>
      {stores.map((store) => (
        <Store key={store.storeCode} store={store} />
      ))}
    </ScrollScreenContainerHOC>
  );
};

const styles = StyleSheet.create({
  header: { flexDirection: 'row', alignItems: 'center', gap: 6, padding: 20 },
  back: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: 10, minHeight: 44 },
  arrow: { width: fontScaling(20), height: fontScaling(20) },
  store: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    paddingVertical: 14,
    paddingHorizontal: 20,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderColor: colors.dividerColor,
  },
  picture: { width: 36, height: 36 },
  corner: { position: 'absolute', right: 0, bottom: 0 },
  dot: { width: 10, height: 10, borderRadius: 5, backgroundColor: colors.themeColor },
  offline: { backgroundColor: colors.redColor },
  texts: { flex: 1 },
});
