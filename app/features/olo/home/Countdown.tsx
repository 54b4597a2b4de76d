/*
 * Shows a timer for each channel of the store that is switched off, in a row that scrolls
 * sideways, and below it the buttons for the running request if its id is known. The data comes
 * from homeState, where end is a point in time in milliseconds and stopFor the whole length in
 * minutes. Countdown can sit within another screen, while OLOHomewidget wraps it in a screen of
 * its own with a message for the empty case.
 */
import { ScrollView, StyleSheet, View } from 'react-native';
import { Card } from '@/components/Card';
import { CText } from '@/components/CText';
import { CountdownTimer } from '@/components/charts/CountdownTimer';
import { NoDataAvailable } from '@/components/lists/NoDataAvailable';
import { ScrollScreenContainerHOC } from '@/components/sheets/ScrollScreenContainerHOC';
import { getText } from '@/core/texts';
import { converMinuteToSecond, wp } from '@/core/utils';
import { useFields } from '@/state/hooks';
import { RunningButtons } from '../requests/RunningButtons';

/**
 * Milliseconds become whole seconds: an end 90,400 ms ahead gives 90. A past end gives 0 rather
 * than a negative time, and so does a channel without an end, which counts as 0.
 */
const getSecondsLeft = (end: number) => Math.max(0, Math.round((end - Date.now()) / 1000));

/** The remaining time of the store's switch-off, with buttons to change it. */
export const Countdown = () => {
  const { getStoreStatus: channels, oloOffRequestId } = useFields(
    'homeState',
    'getStoreStatus',
    'oloOffRequestId',
  );
  // Renders nothing at all, so the surrounding screen shows no empty card.
  if (channels.length === 0) return null;
  return (
    <Card testID="oloCountdown" style={styles.card}>
      <ScrollView
        horizontal
        showsHorizontalScrollIndicator={false}
        style={styles.edgeToEdge}
        contentContainerStyle={styles.row}
      >
        {channels.map(({ channelName, stopFor, end = 0 }) => (
          <View key={channelName} style={styles.channel}>
            <CText look="strong" textMessage={channelName?.toUpperCase()} numberOfLines={1} />
            <CountdownTimer
              isDashedTimer
              ContainerSize={wp(32)}
              StrokeWidth={4}
              seconds={converMinuteToSecond(stopFor)}
              remainingTime={getSecondsLeft(end)}
            />
          </View>
        ))}
      </ScrollView>
      {oloOffRequestId ? <RunningButtons requestId={oloOffRequestId} /> : null}
    </Card>
  );
};

/** The same as a separate screen. */
export const OLOHomewidget = () => {
  // Checks the list itself, because Countdown would leave the screen blank without channels.
  const { getStoreStatus: channels } = useFields('homeState', 'getStoreStatus');
  return (
    <ScrollScreenContainerHOC>
      {channels.length ? <Countdown /> : <NoDataAvailable message={getText('noActiveRequest')} />}
    </ScrollScreenContainerHOC>
  );
};

/**
 * The margin of -16 cancels the card's padding, so channels scroll up to the card's edge; the
 * row's own padding of 16 puts the first one back in line with the rest.
 */
const styles = StyleSheet.create({
  card: { gap: 16, marginHorizontal: 16, padding: 16 },
  edgeToEdge: { marginHorizontal: -16 },
  row: { flexGrow: 1, justifyContent: 'space-evenly', gap: 20, paddingHorizontal: 16 },
  channel: { alignItems: 'center', gap: 10 },
});
