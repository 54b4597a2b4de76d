import { Image, StyleSheet, View } from 'react-native';
import { OloHWButton } from '@/components/buttons/OloHWButton';
import { CText } from '@/components/CText';
import { useAtTime } from '@/components/useClock';
import { AppConstants } from '@/core/constants';
import { getText, type TextKey } from '@/core/texts';
import { colors, Images } from '@/core/theme';
import { formatInventoryItemName, prefixZero, wp } from '@/core/utils';
import { clockiFy, getSecond } from '@/core/utils/dates';
import type { OffItem } from '../records';

const { EOD, OTR, INVENTORY } = AppConstants;

const Countdown = ({ end = 0 }: Pick<OffItem, 'end'>) => {
  const left = useAtTime((now) => Math.max(0, Math.round((end - now) / 1000)));
  return clockiFy(left, INVENTORY);
};

/** The remaining time. It isn't counted down until the server has switched the item off. */
const TimeLeft = ({ end, duration = 0, eodFlag, otrFlag, runningTimer }: OffItem) => {
  if (otrFlag) return OTR;
  if (eodFlag) return EOD;
  return runningTimer === false ? (
    clockiFy(getSecond(duration), INVENTORY)
  ) : (
    <Countdown end={end} />
  );
};

const Count = ({ of = [], one, many }: { of?: unknown[]; one: TextKey; many: TextKey }) => (
  <View style={styles.line}>
    <CText look="subtitle" textMessage={prefixZero(of.length)} />
    <CText look="hint" textMessage={getText(of.length > 1 ? many : one)} style={styles.name} />
  </View>
);

interface Props {
  item: OffItem;
  onViewStatus: () => void;
}

/** An item that is off, with its products. */
export const ItemOffDetailsCard = ({ item, onViewStatus }: Props) => (
  <View testID="itemOffCard" style={styles.card}>
    <View style={styles.line}>
      <CText
        look="strong"
        textMessage={formatInventoryItemName(item.name ?? '')}
        numberOfLines={1}
        style={styles.name}
      />
      <Image source={Images.images.inventory.timerHourGlass} style={styles.icon} />
      <CText look="strong" testID="itemTimeLeft">
        <TimeLeft {...item} />
      </CText>
    </View>
    <Count of={item.impactedProduct} one="productTurnedOff" many="ProductsTurnedOff" />
    <Count of={item.channels} one="channelOff" many="channelsOff" />
    <OloHWButton
      testID="viewStatus"
      label={getText('viewStatus')}
      displayIcon
      onPress={onViewStatus}
      style={styles.link}
    />
  </View>
);

const styles = StyleSheet.create({
  card: {
    gap: 8,
    width: wp(58),
    padding: 12,
    borderWidth: 1,
    borderRadius: 8,
    borderColor: colors.otherIconCon,
  },
  line: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  name: { flex: 1 },
  icon: { width: 12, height: 16, resizeMode: 'contain' },
  link: { alignSelf: 'flex-end', marginTop: 4 },
});
