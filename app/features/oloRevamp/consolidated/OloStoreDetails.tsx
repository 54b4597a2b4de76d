import { StyleSheet, View } from 'react-native';
import { CText } from '@/components/CText';
import { TitleRow } from '@/components/headers/TitleRow';
import { Screen } from '@/components/Screen';
import { Spacer } from '@/components/Spacer';
import { OloStoreStatuses } from '@/core/constants/shared';
import { useParams } from '@/core/navigation';
import { getText } from '@/core/texts';
import { fontScaling } from '@/core/utils';
import { useRequest } from '@/state/useRequest';
import { Pulse } from '../Pulse';
import { getStoreWithAddress } from '../RequestSummary';
import { RequestsTab } from '../requests/RequestsTab';
import { getOloStoreStatus } from '../state';

/** Whether the store takes orders; hidden while unknown. */
const StoreStatus = ({ storeId }: { storeId: string }) => {
  const { data } = useRequest(
    'oloRevampState',
    'oloStoreStatusData',
    () => getOloStoreStatus(storeId),
    [storeId],
  );
  const { storeCurrentStatus } = data;
  if (!storeCurrentStatus) return null;
  const isOnline = storeCurrentStatus === OloStoreStatuses.ONLINE;
  return (
    <View testID="storeSelection" style={styles.status}>
      <Pulse color={isOnline ? 'green' : 'red'} size={20} />
      <CText look="strong" textMessage={getText(isOnline ? 'online' : 'offline')} />
    </View>
  );
};

/** The status and the requests of a store. */
export const OloStoreDetails = () => {
  const { storeData = { storeId: '' } } = useParams('OLO_STORE_DETAILS');
  const { storeId, storeAddress } = storeData;

  return (
    <Screen>
      <TitleRow
        testID="backButton"
        title={getStoreWithAddress(storeId, storeAddress)}
        titleStyle={styles.title}
        subtitle={getText('updatedTextHeader')}
        style={styles.header}
      >
        <StoreStatus storeId={storeId} />
      </TitleRow>
      <Spacer />
      <RequestsTab storeId={storeId} />
    </Screen>
  );
};

const styles = StyleSheet.create({
  header: { paddingVertical: 8, paddingHorizontal: 16 },
  title: { fontSize: fontScaling(17) },
  status: { flexDirection: 'row', alignItems: 'center', gap: 4 },
});
