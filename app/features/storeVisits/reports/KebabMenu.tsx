import { StyleSheet } from 'react-native';
import { CText } from '@/components/CText';
import { Sheet } from '@/components/sheets/Sheet';
import { Touchable } from '@/components/Touchable';
import { isIOS } from '@/core/constants/shared';
import { navigateBack, useParams } from '@/core/navigation';
import { isUserGdmOrStoreManager } from '@/core/session';
import { getText } from '@/core/texts';
import { openAllOfStore } from '../doors';
import { getStoreWithAddress } from '../texts';

/** The menu of a visit's store. */
export const KebabMenu = () => {
  const { storeId = '', address } = useParams('VisitKebabMenu');
  const openAll = () =>
    openAllOfStore({
      storeId: isUserGdmOrStoreManager() ? getText('storeVisits') : storeId,
      address: getStoreWithAddress({ storeId, address }),
      gdmStore: storeId,
    });
  return (
    <Sheet flexValue={isIOS ? 6 : 4} onClose={navigateBack}>
      <Touchable testID="viewAllVisits" onPress={openAll} style={styles.entry}>
        <CText look="value" textMessage={getText('viewAllVisit')} />
      </Touchable>
    </Sheet>
  );
};

const styles = StyleSheet.create({
  entry: { flexGrow: 1, justifyContent: 'center', minHeight: 64, paddingHorizontal: 20 },
});
