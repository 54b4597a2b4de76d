import { StyleSheet, View } from 'react-native';
import { CText } from '@/components/CText';
import { CRadioButton } from '@/components/inputs/CRadioButton';
import { Nothing } from '@/components/lists/Answer';
import { feature, handleRecordUserInteractionForListItem } from '@/core/analytics';
import { AppConstants } from '@/core/constants';
import { getText } from '@/core/texts';
import { useFields } from '@/state/hooks';
import { CHOICES_MS, useRequest } from '@/state/useRequest';
import type { RequestEntry } from '../entries';
import { fetchInvChannelsAction } from '../state';

const { INV_CHANNEL_POS, OTR } = AppConstants;

interface Props {
  entry: RequestEntry;
  onChoose: (name: string) => void;
}

/** Where an item is switched off. Items without products are sold only in the store. */
export const ChannelChoice = ({ entry, onChoose }: Props) => {
  const { oloEnabled } = useFields('homeState', 'oloEnabled');
  const channels = useRequest('inventoryOffState', 'channelList', fetchInvChannelsAction, [], {
    maxAge: CHOICES_MS,
  });
  const offered = channels.data.filter(
    ({ name }) => entry.impacted_products.length > 0 || name === INV_CHANNEL_POS,
  );
  const choose = (name: string) => {
    handleRecordUserInteractionForListItem(getText('turnOffInv'), name, feature.inventory);
    onChoose(name);
  };
  return (
    <View style={styles.field}>
      <CText look="label" textMessage={getText('turnOffChannels')} />
      <View role="radiogroup" aria-label={getText('turnOffChannels')} style={styles.channels}>
        {offered.map(({ name }) => {
          const isDisabled = entry.duration === OTR || (!oloEnabled && name !== INV_CHANNEL_POS);
          const isCheck = name === entry.selectedChannel;
          return (
            <CRadioButton
              key={name}
              testID={`channel${name}`}
              label={name}
              isCheck={isCheck}
              isDisabled={isDisabled}
              onRadioButtonPress={() => choose(name)}
              containerStyle={[styles.channel, isDisabled && !isCheck && styles.closed]}
            />
          );
        })}
      </View>
      {channels.data.length === 0 ? <Nothing request={channels} /> : null}
    </View>
  );
};

const styles = StyleSheet.create({
  field: { gap: 2 },
  channels: { flexDirection: 'row', gap: 8 },
  channel: { minHeight: 44, paddingRight: 8 },
  closed: { opacity: 0.4 },
});
