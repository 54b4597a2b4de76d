import { useState } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { CText } from '@/components/CText';
import { useIsLocked } from '@/components/FormFrame';
import { Touchable } from '@/components/Touchable';
import { colors, Images } from '@/core/theme';
import { fontScaling } from '@/core/utils';
import {
  type ChannelEntry,
  isChannelInactive,
  isChannelUnavail,
  isItemSelected,
  tapChannel,
} from './channelChoice';
import { OADelInfoModal } from './OADelInfoModal';

const { checkBox, unCheckBox } = Images.images.button;
const { disabledCheckBox, disabledCrossCheckBox } = Images.olo_revamp;

interface BoxProps {
  entry: ChannelEntry;
  isSelected: boolean;
  onPress: () => void;
}

const OloCheckbox = ({ entry, isSelected, onPress }: BoxProps) => {
  const isInactive = isChannelInactive(entry);
  const isUnavail = isChannelUnavail(entry);
  const isLocked = isInactive || isUnavail;
  const isBeingSent = useIsLocked();
  const tick = isSelected ? checkBox : unCheckBox;
  const lock = isInactive ? disabledCheckBox : disabledCrossCheckBox;
  return (
    <Touchable
      testID={`checkbox${entry.channelType}`}
      role="checkbox"
      aria-checked={isSelected || isLocked}
      aria-label={entry.label}
      disabled={isLocked || isBeingSent}
      onPress={onPress}
      style={styles.box}
    >
      <Image source={isLocked ? lock : tick} style={styles.tick} />
      <CText
        look="value"
        color={isLocked ? colors.suvaGrey : undefined}
        textMessage={entry.label}
        numberOfLines={1}
        style={styles.label}
      />
    </Touchable>
  );
};

interface Props {
  channelList: ChannelEntry[];
  selectedChannelList: ChannelEntry[];
  updateSelectedChannelList: (selection: ChannelEntry[]) => void;
}

export const OloCheckBoxList = ({
  channelList,
  selectedChannelList,
  updateSelectedChannelList,
}: Props) => {
  const [isInfoShown, showInfo] = useState(false);

  const tap = (entry: ChannelEntry) => {
    const { selection, isExplained } = tapChannel(selectedChannelList, entry, channelList);
    updateSelectedChannelList(selection);
    if (isExplained) showInfo(true);
  };

  return (
    <View style={styles.list}>
      {channelList.map((entry) => (
        <OloCheckbox
          key={entry.channelType}
          entry={entry}
          isSelected={isItemSelected(selectedChannelList, entry)}
          onPress={() => tap(entry)}
        />
      ))}
      <OADelInfoModal isModalVisible={isInfoShown} setModalVisibility={showInfo} />
    </View>
  );
};

const styles = StyleSheet.create({
  list: { flexDirection: 'row', flexWrap: 'wrap' },
  box: { flexDirection: 'row', alignItems: 'center', gap: 10, width: '50%', minHeight: 48 },
  tick: { width: fontScaling(28), height: fontScaling(28) },
  label: { flexShrink: 1 },
});
