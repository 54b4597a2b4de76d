import { Image, StyleSheet, View } from 'react-native';
import { Card } from '@/components/Card';
import { CText } from '@/components/CText';
import { CTextInput } from '@/components/inputs/CTextInput';
import { Mark } from '@/components/inputs/Mark';
import { SelectionPressBar } from '@/components/inputs/SelectionPressBar';
import { Touchable } from '@/components/Touchable';
import { clickIdentifiers, feature, recordClick, recordUserInteraction } from '@/core/analytics';
import { getCurrentRouteName, NAVIGATION, navigate } from '@/core/navigation';
import { getText } from '@/core/texts';
import { colors } from '@/core/theme';
import { fontScaling } from '@/core/utils';
import { getChannelLogo } from '../forms/channelLogo';
import type { ChannelEntry } from '../records';
import { type ChosenChannel, getReasonText, isCustom, isReasonComplete } from './stopForm';

const MAX_LENGTH = 100;

/** A channel, or the entry for all channels. */
export type Entry = Omit<ChannelEntry, 'id'>;

interface Props {
  entry: Entry;
  /** The selected values, if the channel is ticked. */
  chosen?: ChosenChannel;
  /** Set if "all channels" is selected. */
  isLocked: boolean;
  onTap: () => void;
  onChange: (change: Partial<ChosenChannel>) => void;
}

/** A channel with a check box. When ticked, it shows its reason and duration. */
export const ChannelItem = ({ entry, chosen, isLocked, onTap, onChange }: Props) => {
  const tap = () => {
    const screen = getCurrentRouteName();
    recordUserInteraction(screen, clickIdentifiers.checkbox, entry.channel, feature.olo);
    onTap();
  };
  return (
    <Card style={styles.card}>
      <Touchable
        role="checkbox"
        aria-checked={Boolean(chosen)}
        aria-label={entry.channel}
        disabled={isLocked}
        onPress={tap}
        style={[styles.head, isLocked && styles.locked]}
      >
        <Image source={getChannelLogo(entry.type)} resizeMode="contain" style={styles.logo} />
        <CText look="value" textMessage={entry.channel} style={styles.name} />
        <Mark role="checkbox" isOn={Boolean(chosen)} />
      </Touchable>
      {chosen ? <Terms chosen={chosen} onChange={onChange} /> : null}
    </Card>
  );
};

const Terms = ({ chosen, onChange }: { chosen: ChosenChannel } & Pick<Props, 'onChange'>) => {
  const { reason, subReason, details = '', stopFor } = chosen;
  const duration = `${stopFor} ${getText('mins')}`;

  const chooseReason = () => {
    recordClick(reason, feature.olo);
    onChange({ details: '' });
    navigate(NAVIGATION.REASON_SELECTION_SCREEN, {
      chosen: { reason, subReason },
      onChoose: (next) => onChange({ subReason: '', ...next }),
    });
  };
  const chooseDuration = () => {
    recordClick(duration, feature.olo);
    navigate(NAVIGATION.DURATION_SELECTION_SCREEN, {
      chosen: stopFor,
      onChoose: (minutes) => onChange({ stopFor: minutes }),
    });
  };

  return (
    <View style={styles.terms}>
      <SelectionPressBar
        testID="reasonSelector"
        componentTitle={getText('Reason')}
        value={getReasonText(chosen)}
        action={chooseReason}
      />
      {isCustom(chosen) ? (
        <CTextInput
          title={getText('reasonInputLabel')}
          placeholder={getText('reasonPlaceholder')}
          maxLength={MAX_LENGTH}
          value={details}
          onChangeText={(text) => onChange({ details: text })}
        />
      ) : null}
      {isCustom(chosen) || isReasonComplete(chosen) ? null : (
        <CText
          look="hint"
          color={colors.danger}
          textMessage={`${getText('select')} ${reason} ${getText('subReason')}`}
        />
      )}
      <SelectionPressBar
        testID="durationSelector"
        componentTitle={getText('Duration')}
        value={duration}
        action={chooseDuration}
      />
    </View>
  );
};

const styles = StyleSheet.create({
  card: { marginTop: 10, paddingVertical: 4 },
  head: { flexDirection: 'row', alignItems: 'center', gap: 12, minHeight: 48 },
  locked: { opacity: 0.4 },
  logo: { width: fontScaling(28), height: fontScaling(28) },
  name: { flex: 1, textTransform: 'capitalize' },
  terms: { gap: 12, paddingTop: 4, paddingBottom: 10 },
});
