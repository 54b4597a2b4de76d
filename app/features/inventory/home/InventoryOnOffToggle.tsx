import { ActivityIndicator, Image, StyleSheet, View } from 'react-native';
import { CButton } from '@/components/buttons/CButton';
import { OloHWRefreshButton } from '@/components/buttons/OloHWRefreshButton';
import { Card } from '@/components/Card';
import { CText } from '@/components/CText';
import { FoldArrow } from '@/components/FoldArrow';
import { Touchable } from '@/components/Touchable';
import { getText, type TextKey } from '@/core/texts';
import { colors, Images } from '@/core/theme';
import type { Picture } from '@/core/theme/images';
import { fontScaling, isEmpty } from '@/core/utils';
import { getReason } from '@/network/refusals';
import { useMay } from '@/state/employee';
import { useDispatch } from '@/state/hooks';
import { refreshScreen } from '@/state/refreshes';
import { startRequest } from '../doors';
import { useInventoryStatus } from './useInventoryStatus';

const { home, inventory } = Images.images;

const LOOKS: Record<string, { picture: Picture; text: TextKey }> = {
  ON: { picture: inventory.inventorOnline, text: 'inventoryOn' },
  OFF: { picture: inventory.itemsoff, text: 'inventoryOff' },
  PENDING: { picture: home.pending, text: 'inventoryPending' },
};
const OTHER = { picture: home.live2, text: 'live' as const };

/** The status as a picture and a text. While it is unknown, it is neither on nor off. */
const useShown = () => {
  const { data, error, answeredAt } = useInventoryStatus();
  const { inventoryStatus = '', inventoryItemCount = '' } = data;
  const hasFailed = !isEmpty(error);
  // After a failed refresh "off" is probably still right, but "on" may be outdated.
  if (hasFailed && (answeredAt === undefined || inventoryStatus !== 'OFF')) {
    return {
      picture: inventory.item,
      text: getReason(error) ?? getText('unableToFetch'),
      hasFailed,
    };
  }
  if (answeredAt === undefined) return { text: getText('inventory') };
  const { picture, text } = LOOKS[inventoryStatus] ?? OTHER;
  const isOff = inventoryStatus === 'OFF';
  return { picture, text: isOff ? `${inventoryItemCount} ${getText(text)}`.trim() : getText(text) };
};

interface Props {
  /** Opens and closes the details below. */
  onPress?: () => void;
  inventoryHomeWidgetDisplay?: boolean;
}

/** Shows whether items are off, and opens the form that switches them off. */
export const InventoryOnOffToggle = ({ onPress, inventoryHomeWidgetDisplay = false }: Props) => {
  const { picture, text, hasFailed } = useShown();
  const dispatch = useDispatch();
  const mayStop = useMay('stop_inventory');
  const status = picture ? (
    <Image source={picture} style={styles.picture} />
  ) : (
    <ActivityIndicator color={colors.themeColor} style={styles.picture} />
  );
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
          {status}
          <FoldArrow isOpen={inventoryHomeWidgetDisplay} />
        </Touchable>
      ) : (
        status
      )}
      <View style={styles.text}>
        <CText look="strong" textMessage={text} />
        {hasFailed ? (
          <OloHWRefreshButton
            label={getText('refresh')}
            onPress={() => dispatch(refreshScreen())}
          />
        ) : null}
      </View>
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
  text: { flex: 1, gap: 6 },
  button: { width: 'auto', paddingHorizontal: 16 },
});
