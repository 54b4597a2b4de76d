import { useEffect } from 'react';
import { StyleSheet } from 'react-native';
import { StopOLORequestHeader } from '@/components/headers/StopOLORequestHeader';
import { Pill } from '@/components/Pill';
import { Outcome } from '@/components/sheets/Outcome';
import { ScreenContainerHOC } from '@/components/sheets/ScreenContainerHOC';
import { goHome } from '@/components/sheets/SheetFrame';
import { handleRecordUserInteractionForButtonClick } from '@/core/analytics';
import { ACCESS_LEVELS } from '@/core/constants/shared';
import { useParams } from '@/core/navigation';
import { getStoreID } from '@/core/session';
import { getStore } from '@/core/store';
import { getText } from '@/core/texts';
import { colors, Images } from '@/core/theme';
import {
  fetchInventoryAccessDetailsByRole,
  fetchOLOAccessDetailsByRole,
} from '@/features/home/state';

/** Some may send a number of requests without approval: each of them has changed that number. */
const getLookUps = (path?: string) => {
  const { accessLevel, inventoryAccessLevel } = getStore().getState().homeState;
  const { oloAccess = {} } = accessLevel;
  const { inventoryAccess = {} } = inventoryAccessLevel;
  const levels: Record<string, [unknown, typeof fetchOLOAccessDetailsByRole] | undefined> = {
    STOP: [oloAccess.stop_olo, fetchOLOAccessDetailsByRole],
    EXTEND: [oloAccess.extend_olo, fetchOLOAccessDetailsByRole],
    STOPINVENTORY: [inventoryAccess.stop_inventory, fetchInventoryAccessDetailsByRole],
    EXTENDINVENTORY: [inventoryAccess.extend_inventory, fetchInventoryAccessDetailsByRole],
  };
  const [level, lookUp] = levels[path ?? ''] ?? [];
  return lookUp && level === ACCESS_LEVELS.ACCESS_FULL_COUNT ? [lookUp()] : [];
};

const end = () => {
  handleRecordUserInteractionForButtonClick('Confirm Request', getText('Okay'));
  goHome();
};

/** Tells that the server has taken a request for channels or items, or a decision on one. */
export const ConfirmRequest = () => {
  const params = useParams('ConfirmRequest');
  const { path, title = getText('sitBack'), desc = '' } = params;
  const { requestID, duration, numOfItems, numOfProducts } = params;
  const { storeID = getStoreID(), img_path = Images.images.GIF.success } = params;

  useEffect(() => {
    getLookUps(path).forEach(getStore().dispatch);
  }, [path]);

  return (
    <ScreenContainerHOC flexValue={0.8}>
      <StopOLORequestHeader {...{ requestId: requestID, duration, numOfItems, numOfProducts }} />
      <Outcome
        picture={img_path}
        title={title}
        text={desc}
        buttonText={getText('Okay')}
        onPress={end}
      >
        <Pill
          text={`${getText('StoreID')} : ${storeID}`}
          background={colors.alphaGreenColor}
          style={styles.store}
        />
      </Outcome>
    </ScreenContainerHOC>
  );
};

const styles = StyleSheet.create({ store: { alignSelf: 'center' } });
