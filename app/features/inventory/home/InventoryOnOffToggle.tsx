import { Image, StyleSheet } from 'react-native';
import { CButton } from '@/components/buttons/CButton';
import { Card } from '@/components/Card';
import { CText } from '@/components/CText';
import { FoldArrow } from '@/components/FoldArrow';
import { Touchable } from '@/components/Touchable';
import { getText, type TextKey } from '@/core/texts';
import { Images } from '@/core/theme';
import type { Picture } from '@/core/theme/images';
import { fontScaling } from '@/core/utils';
import { useMay } from '@/state/home';
import { startRequest } from '../doors';
import { useInventoryStatus } from './useInventoryStatus';

const { home, inventory } = Images.images;

const LOOKS: Record<string, { picture: Picture; text: TextKey }> = {
  ON: { picture: inventory.inventorOnline, text: 'inventoryOn' },
  OFF: { picture: inventory.itemsoff, text: 'inventoryOff' },
  PENDING: { picture: home.pending, text: 'inventoryPending' },
};
const UNKNOWN = { picture: home.live2, text: 'live' as const };

interface Props {
  /** Folds what tells more below it, and unfolds it. */
  onPress?: () => void;
  inventoryHomeWidgetDisplay?: boolean;
}

/** Whether items of the store are off, and the way to switch some off. */
export const InventoryOnOffToggle = ({ onPress, inventoryHomeWidgetDisplay = false }: Props) => {
  const { data } = useInventoryStatus();
  const { inventoryStatus = '', inventoryItemCount = 0 } = data;
  const mayStop = useMay('stop_inventory');
  const { picture, text } = LOOKS[inventoryStatus] ?? UNKNOWN;
  return (
    <Card testID="inventoryStatus" style={styles.card}>
      {onPress ? (
        <Touchable
          testID="foldInventory"
          aria-label={getText('viewDetails')}
          aria-expanded={inventoryHomeWidgetDisplay}
          hitSlop={6}
          onPress={onPress}
          style={styles.fold}
        >
          <Image source={picture} style={styles.picture} />
          <FoldArrow isOpen={inventoryHomeWidgetDisplay} />
        </Touchable>
      ) : (
        <Image source={picture} style={styles.picture} />
      )}
      <CText
        look="strong"
        textMessage={
          inventoryStatus === 'OFF' ? `${inventoryItemCount} ${getText(text)}` : getText(text)
        }
        style={styles.text}
      />
      {mayStop ? (
        <CButton
          testID="turnOffInventory"
          buttonText={getText('turnOff')}
          onButtonClick={startRequest}
          buttonStyle={styles.button}
        />
      ) : null}
    </Card>
  );
};

const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    minHeight: fontScaling(80),
    paddingHorizontal: 16,
  },
  fold: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  picture: { width: fontScaling(32), height: fontScaling(32), resizeMode: 'contain' },
  text: { flex: 1 },
  button: { width: 'auto', paddingHorizontal: 16 },
});
