/*
 * Goes through the actions twice, first for channels with durations, then for reasons, in the same
 * order so that the lines can be matched. Null or missing actions leave both headings without
 * lines.
 */
import { StyleSheet, View } from 'react-native';
import { CText } from '@/components/CText';
import { Detail } from '@/components/requests/Detail';
import { getText } from '@/core/texts';
import { Images } from '@/core/theme';
import { prefixZero } from '@/core/utils';
import type { ChannelAction } from '../records';

const { layer, file } = Images.images.requestCard;

interface Props {
  /**
   * `type` is the key in both lists, so it must be unique within a request.
   */
  actions?: Pick<ChannelAction, 'type' | 'channel' | 'stopFor' | 'reason'>[] | null;
  /**
   * Gets the bare minutes. The unit is added after its result, so it shouldn't bring its own.
   */
  formatDuration?: (minutes: number) => string | number;
}

/** The channels of a request with duration and reason. */
export const RequestedChannels = ({ actions, formatDuration = prefixZero }: Props) => (
  <>
    <Detail icon={layer} label={getText('chanelDuration')}>
      {actions?.map(({ type, channel, stopFor }) => (
        <View key={type} style={styles.line}>
          <CText look="strong" textMessage={channel} style={styles.channel} />
          <CText look="body" textMessage={`${formatDuration(stopFor)} ${getText('mins')}`} />
        </View>
      ))}
    </Detail>
    <Detail icon={file} label={getText('Reasons')}>
      {actions?.map(({ type, reason }) => (
        <CText key={type} look="body" textMessage={reason} numberOfLines={2} />
      ))}
    </Detail>
  </>
);

const styles = StyleSheet.create({
  line: { flexDirection: 'row', gap: 12 },
  channel: { flex: 1 },
});
