import { Image, StyleSheet, View } from 'react-native';
import { CText } from '@/components/CText';
import { shadows } from '@/components/styles';
import { Touchable } from '@/components/Touchable';
import { NAVIGATION, navigate } from '@/core/navigation';
import { getText } from '@/core/texts';
import { colors, fonts } from '@/core/theme';
import { fontScaling } from '@/core/utils';
import { getChannelImage, getStatusValue, type StatusValue } from '../channels';
import { Pulse } from '../Pulse';
import type { LiveChannel } from '../records';

interface Props {
  item: LiveChannel;
  storeId?: string;
}

type Sign = Pick<StatusValue, 'imagePath'> & { label: string; onPress: () => void };

/** The state as a pulse, or the switch that resumes the channel. */
const StatusSign = ({ imagePath, label, onPress }: Sign) => {
  if (!imagePath) return null;
  if (imagePath === 'green' || imagePath === 'red') {
    return <Pulse color={imagePath} size={fontScaling(30)} />;
  }
  return (
    <Touchable testID="resumeSwitch" aria-label={label} hitSlop={6} onPress={onPress}>
      <Image source={imagePath} resizeMode="contain" style={styles.switch} />
    </Touchable>
  );
};

/** A channel of the store with its live state. */
export const ChannelStatusDetails = ({ item, storeId }: Props) => {
  const { status, colorValue, borderColor, imagePath } = getStatusValue(item) ?? {};
  const name = item.channelName.toLowerCase();
  const resume = () =>
    navigate(NAVIGATION.OLO_RESUME_CHANNEL_CONFIRMATION, { channel: item, storeId });

  return (
    <View testID="channelStatus" style={[styles.card, { borderLeftColor: borderColor }]}>
      <Image source={getChannelImage(item)} style={styles.logo} />
      <View style={styles.texts}>
        <CText textMessage={name} style={[styles.name, Boolean(item.error) && styles.unknown]} />
        {status ? (
          <CText textMessage={status} style={[styles.status, { color: colorValue }]} />
        ) : null}
      </View>
      <StatusSign imagePath={imagePath} label={`${getText('resume')} ${name}`} onPress={resume} />
    </View>
  );
};

const styles = StyleSheet.create({
  card: {
    ...shadows.revamp.small,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    padding: 12,
    borderLeftWidth: 2,
    borderLeftColor: 'transparent',
    borderRadius: 10,
    backgroundColor: colors.white,
  },
  logo: { width: fontScaling(50), height: fontScaling(50) },
  texts: { flex: 1, gap: 4 },
  name: {
    color: colors.darkerBlue,
    fontSize: fontScaling(16),
    fontFamily: fonts.families2.semiBold,
    textTransform: 'capitalize',
  },
  unknown: { color: '#00000080' },
  status: { fontSize: fontScaling(13), fontFamily: fonts.families2.medium },
  switch: { width: fontScaling(70), height: fontScaling(36) },
});
