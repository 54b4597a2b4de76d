import { StyleSheet, View } from 'react-native';
import { CTextInput } from '@/components/inputs/CTextInput';
import { SelectionPressBar } from '@/components/inputs/SelectionPressBar';
import { feature, recordClick } from '@/core/analytics';
import { AppConstants } from '@/core/constants';
import { NAVIGATION, navigate } from '@/core/navigation';
import { getText } from '@/core/texts';
import { useFields } from '@/state/hooks';
import { getCustomReason, getDurationText, getShownReason, type RequestEntry } from '../entries';
import { changeEntry } from '../requestForm';
import { ChannelChoice } from './ChannelChoice';
import { DisabledProductsStrip } from './DisabledProductsStrip';

const LONGEST_REASON = 70;

interface Props {
  form: string;
  entry: RequestEntry;
  storeId?: string;
}

/** The fields of a ticked item: channel, products, reason and duration. */
export const InventoryItemDetails = ({ form, entry, storeId }: Props) => {
  const { reasonList } = useFields('inventoryOffState', 'reasonList');
  const { positionId: id, impacted_products: products, disabledProducts } = entry;
  const reason = getShownReason(entry, reasonList);

  const change = (choice: Partial<RequestEntry>) =>
    changeEntry(form, id, (latest) => ({ ...latest, ...choice }));
  const open =
    (
      sheet:
        | typeof NAVIGATION.Inventory_DurationSelection
        | typeof NAVIGATION.INVENTORY_REASON_SELECTION
        | typeof NAVIGATION.SELECT_TURNEDOFF_PRODUCTS,
      value: string,
    ) =>
    () => {
      recordClick(value, feature.inventory);
      navigate(sheet, { form, id, storeId });
    };

  return (
    <View testID="InventoryItemDetails" style={styles.details}>
      <ChannelChoice entry={entry} onChoose={(name) => change({ selectedChannel: name })} />
      {products.length > 0 ? (
        <SelectionPressBar
          testID="productSelector"
          componentTitle={getText('selectProductTurnOff')}
          placeholderText={getText('selectProducts')}
          action={open(NAVIGATION.SELECT_TURNEDOFF_PRODUCTS, entry.id)}
        />
      ) : null}
      {disabledProducts.length > 0 ? (
        <DisabledProductsStrip
          products={disabledProducts}
          onChange={(left) => change({ disabledProducts: left })}
        />
      ) : null}
      <SelectionPressBar
        testID="reasonSelector"
        componentTitle={getText('turnOffReason')}
        placeholderText={getText('SelectReason')}
        value={reason}
        action={open(NAVIGATION.INVENTORY_REASON_SELECTION, reason)}
      />
      {reason === AppConstants.CUSTOM_REASON_TYPE ? (
        <CTextInput
          title={getText('reasonInputLabel')}
          placeholder={getText('reasonPlaceholder')}
          maxLength={LONGEST_REASON}
          value={getCustomReason(entry)}
          onChangeText={(customReason) => change({ customReason })}
        />
      ) : null}
      <SelectionPressBar
        testID="durationSelector"
        componentTitle={getText('turnOffDuration')}
        placeholderText={getText('selectDuration')}
        value={getDurationText(entry.duration)}
        action={open(NAVIGATION.Inventory_DurationSelection, getDurationText(entry.duration))}
      />
    </View>
  );
};

const styles = StyleSheet.create({
  details: { gap: 14, paddingTop: 6, paddingBottom: 10 },
});
