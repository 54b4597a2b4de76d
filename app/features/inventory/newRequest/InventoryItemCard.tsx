import { memo } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { Card } from '@/components/Card';
import { CText } from '@/components/CText';
import { Mark } from '@/components/inputs/Mark';
import { Touchable } from '@/components/Touchable';
import { clickIdentifiers, feature, recordUserInteraction } from '@/core/analytics';
import { getCurrentRouteName } from '@/core/navigation';
import { colors, Images } from '@/core/theme';
import { fontScaling, formatInventoryItemName } from '@/core/utils';
import type { RequestEntry } from '../entries';
import { InventoryItemDetails } from './InventoryItemDetails';

interface Props {
  /** The name of the draft, see `useRequestForm`. */
  form: string;
  entry: RequestEntry;
  isCheck: boolean;
  /** Shown below the name. */
  subTitle?: string;
  /** Set if the request is not for the current store. */
  storeId?: string;
  onCheckPress: (entry: RequestEntry) => void;
}

/** The height of an unticked item. */
export const ITEM_HEIGHT = Math.max(fontScaling(64), 64) + 10;

/** An item with a check box. When ticked, it shows its fields. */
export const InventoryItemCard = memo(
  ({ form, entry, isCheck, subTitle, storeId, onCheckPress }: Props) => {
    const name = formatInventoryItemName(entry.name);
    const press = () => {
      const { positionId } = entry;
      const screen = getCurrentRouteName();
      recordUserInteraction(screen, clickIdentifiers.checkbox, positionId, feature.inventory);
      onCheckPress(entry);
    };
    return (
      <Card
        testID={isCheck ? 'descriptionCard' : 'shortInfoCard'}
        style={[styles.card, !isCheck && styles.low]}
      >
        <Touchable
          testID="selectTypeRadio"
          role="checkbox"
          aria-checked={isCheck}
          aria-label={name}
          onPress={press}
          style={styles.head}
        >
          <View style={[styles.badge, isCheck && styles.activeBadge]}>
            <Image source={Images.images.inventory.item} style={styles.icon} />
          </View>
          <View style={styles.texts}>
            <CText look="value" textMessage={name} numberOfLines={isCheck ? 2 : 1} />
            {subTitle ? (
              <CText
                look="caption"
                testID="previousTitle"
                textMessage={subTitle}
                numberOfLines={isCheck ? 2 : 1}
              />
            ) : null}
          </View>
          <Mark role="checkbox" isOn={isCheck} />
        </Touchable>
        {isCheck ? <InventoryItemDetails form={form} entry={entry} storeId={storeId} /> : null}
      </Card>
    );
  },
);

const styles = StyleSheet.create({
  card: { marginTop: 10, paddingVertical: 4 },
  low: { height: ITEM_HEIGHT - 10, justifyContent: 'center' },
  head: { flexDirection: 'row', alignItems: 'center', gap: 12, minHeight: 56 },
  badge: {
    alignItems: 'center',
    justifyContent: 'center',
    width: fontScaling(36),
    height: fontScaling(36),
    borderRadius: fontScaling(18),
    backgroundColor: colors.platinumGrey,
  },
  activeBadge: { backgroundColor: colors.aliceBlue },
  icon: { width: fontScaling(20), height: fontScaling(20) },
  texts: { flex: 1, gap: 2 },
});
