import { Image, StyleSheet, View } from 'react-native';
import { Card } from '@/components/Card';
import { CText } from '@/components/CText';
import { feature, recordClick } from '@/core/analytics';
import { NAVIGATION, navigate } from '@/core/navigation';
import { getStore } from '@/core/store';
import { getText, type TextKey } from '@/core/texts';
import { Images } from '@/core/theme';
import type { Picture } from '@/core/theme/images';
import { fontScaling } from '@/core/utils';
import { fetchInventoryTurnedOffDetailsFor } from '@/features/home/state';
import { useRequest } from '@/state/useRequest';
import { clearInventoryFilter } from '../state';

const { storesOffline, pendingRequests } = Images.images.home;

interface CountProps {
  count: string;
  title: TextKey;
  icon: Picture;
  /** Which stores the list behind it holds. */
  kind: 'INVENTORY_OFF_STORE' | 'INVENTORY_OFF_REQUEST';
}

const HomeCountCard = ({ count, title, icon, kind }: CountProps) => {
  const open = () => {
    recordClick(getText(title), feature.inventory);
    getStore().dispatch(clearInventoryFilter());
    navigate(NAVIGATION.PENDING_REQUEST_STORE_SELECTION, kind);
  };
  return (
    <Card testID={kind} onPress={open} style={styles.card}>
      <View style={styles.line}>
        <Image source={icon} style={styles.icon} />
        <CText look="figure" textMessage={count} />
      </View>
      <CText look="hint" textMessage={getText(title)} />
    </Card>
  );
};

/** How many stores of the area have items off, and how many wait for a decision. */
export const HomeCountCards = () => {
  const { data } = useRequest(
    'allStoreDetailState',
    'invAllStoreWidget',
    () => fetchInventoryTurnedOffDetailsFor(),
    [],
    { atFocus: true },
  );
  return (
    <View style={styles.row}>
      <HomeCountCard
        count={data.offlineStores}
        title="inventoryStoreOffLine"
        icon={storesOffline}
        kind="INVENTORY_OFF_STORE"
      />
      <HomeCountCard
        count={data.newInventoryOffRequests}
        title="inventoryOffRequest"
        icon={pendingRequests}
        kind="INVENTORY_OFF_REQUEST"
      />
    </View>
  );
};

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 12 },
  card: { flex: 1, gap: 8, padding: 14 },
  line: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  icon: { width: fontScaling(28), height: fontScaling(28), resizeMode: 'contain' },
});
