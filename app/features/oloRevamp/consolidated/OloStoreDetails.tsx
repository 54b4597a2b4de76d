import { useEffect } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { CText } from '@/components/CText';
import { Spacer } from '@/components/Spacer';
import { Touchable } from '@/components/Touchable';
import { OloStoreStatuses } from '@/core/constants/shared';
import { navigateBack, useParams } from '@/core/navigation';
import { getText } from '@/core/texts';
import { colors, fonts, Images } from '@/core/theme';
import { fontScaling } from '@/core/utils';
import { useAppState, useDispatch } from '@/state/hooks';
import { Pulse } from '../Pulse';
import { getStoreWithAddress } from '../RequestSummary';
import { RequestsTab } from '../requests/RequestsTab';
import { getOloStoreStatus } from '../state';

/** Whether the store takes orders now; nothing while that isn't known. */
const StoreStatus = () => {
  const { storeCurrentStatus } = useAppState((state) => state.oloRevampState.oloStoreStatusData);
  if (!storeCurrentStatus) return null;
  const isOnline = storeCurrentStatus === OloStoreStatuses.ONLINE;
  return (
    <View testID="storeSelection" style={styles.status}>
      <Pulse color={isOnline ? 'green' : 'red'} size={20} />
      <CText textMessage={getText(isOnline ? 'online' : 'offline')} style={styles.word} />
    </View>
  );
};

/** One of the user's stores: its state and its requests. */
export const OloStoreDetails = () => {
  const dispatch = useDispatch();
  const { top } = useSafeAreaInsets();
  const { storeData } = useParams<{ storeData: { storeId: string; storeAddress?: string } }>();
  const { storeId, storeAddress } = storeData;
  useEffect(() => {
    dispatch(getOloStoreStatus(storeId));
  }, [storeId, dispatch]);

  return (
    <View style={[styles.screen, { paddingTop: top }]}>
      <View style={styles.header}>
        <Touchable testID="backButton" style={styles.back} onPress={() => navigateBack()}>
          <Image source={Images.images.arrow.backArrowGrey} style={styles.arrow} />
          <View style={styles.titles}>
            <CText
              textMessage={getStoreWithAddress(storeId, storeAddress)}
              numberOfLines={1}
              style={styles.title}
            />
            <CText textMessage={getText('updatedTextHeader')} style={styles.subtitle} />
          </View>
        </Touchable>
        <StoreStatus />
      </View>
      <Spacer />
      <RequestsTab isFromYourStores storeId={storeId} />
    </View>
  );
};

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.lightWhite },
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    paddingVertical: 8,
    paddingHorizontal: 16,
  },
  back: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: 10, minHeight: 44 },
  arrow: { width: 20, height: 20 },
  titles: { flex: 1 },
  title: {
    color: colors.darkerBlue,
    fontSize: fontScaling(17),
    fontFamily: fonts.families2.semiBold,
  },
  subtitle: {
    marginTop: 2,
    color: colors.grayVariant,
    fontSize: fontScaling(12),
    fontFamily: fonts.families2.regular,
  },
  status: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  word: {
    color: colors.darkerBlue,
    fontSize: fontScaling(14),
    fontFamily: fonts.families2.semiBold,
  },
});
