/*
 * Draws one channel as a card with its picture, name, status text and a sign at the end. The text,
 * its colour, the border and the sign come from getStatusValue, and StatusSign then decides by the
 * employee's right whether the sign can be tapped. A tap only opens the confirmation screen with
 * the channel and the store.
 */
import { Image, StyleSheet, View } from 'react-native';
import { Card } from '@/components/Card';
import { CText } from '@/components/CText';
import { Touchable } from '@/components/Touchable';
import { NAVIGATION, navigate } from '@/core/navigation';
import { getText } from '@/core/texts';
import { colors, readable } from '@/core/theme';
import { fontScaling } from '@/core/utils';
import { useMay } from '@/state/employee';
import { getChannelImage, getStatusValue, type StatusValue } from '../channels';
import { Pulse } from '../Pulse';
import type { LiveChannel } from '../records';

interface Props {
  item: LiveChannel;
  storeId: string;
}

type Sign = Pick<StatusValue, 'imagePath'> & { label: string; onPress: () => void };

/** A pulsing dot, or the switch that resumes the channel. */
const StatusSign = ({ imagePath, label, onPress }: Sign) => {
  // Read before the early return, because hooks have to run in the same order in every render.
  const mayResume = useMay('resume_olo');
  if (!imagePath) return null;
  // An employee who may not resume sees a dot in place of the switch. It is red, as a picture is
  // not equal to 'green', even for a channel that is still on.
  if (imagePath === 'green' || imagePath === 'red' || !mayResume) {
    return <Pulse color={imagePath === 'green' ? 'green' : 'red'} size={fontScaling(30)} />;
  }
  return (
    <Touchable testID="resumeSwitch" aria-label={label} hitSlop={6} onPress={onPress}>
      <Image source={imagePath} resizeMode="contain" style={styles.switch} />
    </Touchable>
  );
};

/** A channel with its live status. */
export const ChannelStatusDetails = ({ item, storeId }: Props) => {
  // An unknown state gives undefined; the empty object keeps the destructuring from throwing, and
  // the card shows no text or sign.
  const { status, colorValue, borderColor, imagePath } = getStatusValue(item) ?? {};
  // Lower-cased because the capitalize style changes only first letters on the web: ZOMATO would
  // stay as it is, while zomato becomes Zomato.
  const name = item.channelName?.toLowerCase() ?? 'NA';
  const resume = () =>
    navigate(NAVIGATION.OLO_RESUME_CHANNEL_CONFIRMATION, { channel: item, storeId });

  return (
    <Card testID="channelStatus" style={[styles.card, { borderLeftColor: borderColor }]}>
      <Image source={getChannelImage(item)} style={styles.logo} />
      <View style={styles.texts}>
        <CText
          look="subtitle"
          color={item.error ? colors.grayVariant : undefined}
          textMessage={name}
          style={styles.name}
        />
        {status ? (
          <CText look="hint" color={colorValue && readable(colorValue)} textMessage={status} />
        ) : null}
      </View>
      <StatusSign imagePath={imagePath} label={`${getText('resume')} ${name}`} onPress={resume} />
    </Card>
  );
};

const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    borderLeftWidth: 2,
    borderLeftColor: 'transparent',
  },
  logo: { width: fontScaling(50), height: fontScaling(50) },
  texts: { flex: 1, gap: 4 },
  name: { textTransform: 'capitalize' },
  switch: { width: fontScaling(70), height: fontScaling(36) },
});
