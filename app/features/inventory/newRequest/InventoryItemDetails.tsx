import { StyleSheet, View } from 'react-native';
import { CText } from '@/components/CText';
import { CRadioButton } from '@/components/inputs/CRadioButton';
import { CTextInput } from '@/components/inputs/CTextInput';
import { SelectionPressBar } from '@/components/inputs/SelectionPressBar';
import { Nothing } from '@/components/lists/Answer';
import { feature, recordClick } from '@/core/analytics';
import { AppConstants } from '@/core/constants';
import { NAVIGATION, navigate } from '@/core/navigation';
import { getText } from '@/core/texts';
import { useFields } from '@/state/hooks';
import { CHOICES_MS, useRequest } from '@/state/useRequest';
import { getCustomReason, getDurationText, getShownReason, type RequestEntry } from '../entries';
import { changeEntry } from '../requestForm';
import { fetchInvChannelsAction } from '../state';
import { DisabledProductsStrip } from './DisabledProductsStrip';

const { CUSTOM_REASON_TYPE, INV_CHANNEL_POS, OTR } = AppConstants;
const LONGEST_REASON = 70;

interface Props {
  form: string;
  entry: RequestEntry;
  storeId?: string;
}

/** The fields of a ticked item: channel, products, reason and duration. */
export const InventoryItemDetails = ({ form, entry, storeId }: Props) => {
  const { reasonList } = useFields('inventoryOffState', 'reasonList');
  const channels = useRequest('inventoryOffState', 'channelList', fetchInvChannelsAction, [], {
    maxAge: CHOICES_MS,
  });
  const { oloEnabled } = useFields('homeState', 'oloEnabled');
  const { positionId: id, impacted_products: products, disabledProducts, selectedChannel } = entry;
  const reason = getShownReason(entry, reasonList);
  const isSold = products.length > 0;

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
  const chooseChannel = (name: string) => {
    recordClick(name, feature.inventory);
    change({ selectedChannel: name });
  };

  return (
    <View testID="InventoryItemDetails" style={styles.details}>
      <View style={styles.field}>
        <CText look="label" textMessage={getText('turnOffChannels')} />
        <View role="radiogroup" aria-label={getText('turnOffChannels')} style={styles.channels}>
          {channels.data
            .filter(({ name }) => isSold || name === INV_CHANNEL_POS)
            .map(({ name }) => {
              const isDisabled =
                entry.duration === OTR || (!oloEnabled && name !== INV_CHANNEL_POS);
              const isCheck = name === selectedChannel;
              return (
                <CRadioButton
                  key={name}
                  testID={`channel${name}`}
                  label={name}
                  isCheck={isCheck}
                  isDisabled={isDisabled}
                  onRadioButtonPress={() => chooseChannel(name)}
                  containerStyle={[styles.channel, isDisabled && !isCheck && styles.closed]}
                />
              );
            })}
        </View>
        {channels.data.length === 0 ? <Nothing request={channels} /> : null}
      </View>
      {isSold ? (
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
      {reason === CUSTOM_REASON_TYPE ? (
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
  field: { gap: 2 },
  channels: { flexDirection: 'row', gap: 8 },
  channel: { minHeight: 44, paddingRight: 8 },
  closed: { opacity: 0.4 },
});
