/*
 * Loads the live status of the selected store and lists its channels, with the time of the answer
 * above and the possible actions below. One request object drives the whole tab: Answer renders
 * the failure or the content from it, both refresh controls call its reload, and useRunOut
 * receives it together with the resuming times.
 */
import { ScrollView, StyleSheet, View } from 'react-native';
import { OloHWRefreshButton } from '@/components/buttons/OloHWRefreshButton';
import { CText } from '@/components/CText';
import { Answer } from '@/components/lists/Answer';
import { useRunOut } from '@/components/requests/useRunOut';
import { getText } from '@/core/texts';
import { Images } from '@/core/theme';
import { formattedDateTime } from '@/core/utils/dates';
import { useFields } from '@/state/hooks';
import { useRequest } from '@/state/useRequest';
import { getResumingTimes } from '../ends';
import { fetchOloLiveStatus } from '../state';
import { ChannelStatusDetails } from './ChannelStatusDetails';
import { LiveActions } from './LiveActions';
import { StatusError } from './StatusError';

/** The channels of a store with the possible actions. */
export const ChannelsLiveStatusList = () => {
  // The fallback is falsy, so without a selected store the request below gets no function to fetch
  // with.
  const store = useFields('oloRevampState', 'selectedOLOStore').selectedOLOStore ?? '';
  // The fetch uses the store, so the store has to stay in the dependencies; otherwise the channels
  // of the previous store could remain after a change.
  const live = useRequest(
    'oloRevampState',
    'OloLiveStatusData',
    store && (() => fetchOloLiveStatus(store)),
    [store],
    { atFocus: true },
  );
  // Stands outside the answer because hooks cannot be called conditionally. The data may therefore
  // still be missing, and getResumingTimes has to accept that.
  useRunOut(getResumingTimes(live.data), live);
  return (
    <Answer
      request={live}
      failure={
        <StatusError
          picture={Images.olo_revamp.refreshErrorIcon}
          text={getText('refreshErrorText')}
          onRefresh={live.reload}
        />
      }
    >
      {(status) => (
        <View style={styles.tab}>
          <View style={styles.header}>
            <CText
              look="caption"
              testID="lastUpdated"
              textMessage={`Last Updated ${formattedDateTime(live.answeredAt, 'h.mmA, DD MMM')}`}
              style={styles.updated}
            />
            <OloHWRefreshButton onPress={live.reload} />
          </View>
          <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={styles.list}>
            {status.channelStatus?.map((channel, index) => (
              <ChannelStatusDetails key={index} item={channel} storeId={store} />
            ))}
          </ScrollView>
          <LiveActions status={status} />
        </View>
      )}
    </Answer>
  );
};

/**
 * The tab fills the height and the scroll view between header and actions gives way, so the
 * actions stay in view however many channels there are.
 */
const styles = StyleSheet.create({
  tab: { flex: 1 },
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 12,
    minHeight: 48,
    paddingHorizontal: 20,
  },
  updated: { flexShrink: 1 },
  list: { gap: 12, paddingTop: 4, paddingHorizontal: 20, paddingBottom: 20 },
});
