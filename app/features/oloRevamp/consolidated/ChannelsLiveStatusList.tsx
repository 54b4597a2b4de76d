import { useIsFocused } from '@react-navigation/native';
import { useCallback, useEffect } from 'react';
import { ActivityIndicator, ScrollView, StyleSheet, View } from 'react-native';
import { CText } from '@/components/CText';
import { StatusError } from '@/components/lists/StatusError';
import { getText } from '@/core/texts';
import { colors, fonts, Images } from '@/core/theme';
import { fontScaling, isEmpty } from '@/core/utils';
import { formattedDateTime } from '@/core/utils/dates';
import { useAppState, useDispatch } from '@/state/hooks';
import { OloHWRefreshButton } from '../OloHWRefreshButton';
import { fetchOloLiveStatus } from '../state';
import { useAnswered } from '../useAnswered';
import { ChannelStatusDetails } from './ChannelStatusDetails';
import { LiveActions } from './LiveActions';

/** The channels of one store, and what can be done about them. */
export const ChannelsLiveStatusList = () => {
  const dispatch = useDispatch();
  const {
    selectedOLOStore,
    OloLiveStatusData: live,
    OloLiveStatusLoader: isLoading,
    createStopRequestResult,
    oloResumeSingleData,
  } = useAppState((state) => state.oloRevampState);
  const answered = useAnswered(isLoading);
  const look = useCallback(() => {
    if (selectedOLOStore) dispatch(fetchOloLiveStatus(selectedOLOStore));
  }, [selectedOLOStore, dispatch]);
  // Back on top, or after a late answer to what was asked for on a sheet that is closed by now.
  const isFocused = useIsFocused();
  useEffect(() => {
    if (isFocused) look();
  }, [isFocused, look, createStopRequestResult, oloResumeSingleData]);

  // An old state would offer what isn't possible any more.
  if (isLoading || !answered) {
    return (
      <View style={styles.middle}>
        <ActivityIndicator testID="liveStatusLoader" size="large" color={colors.themeColor} />
      </View>
    );
  }
  if (isEmpty(live)) {
    return (
      <StatusError
        picture={Images.olo_revamp.refreshErrorIcon}
        text={getText('refreshErrorText')}
        onRefresh={look}
      />
    );
  }
  return (
    <View style={styles.tab}>
      <View style={styles.header}>
        <CText
          testID="lastUpdated"
          textMessage={`Last Updated ${formattedDateTime(answered, 'h.mmA, DD MMM')}`}
          style={styles.updated}
        />
        <OloHWRefreshButton onPress={look} />
      </View>
      <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={styles.list}>
        {live.channelStatus?.map((channel) => (
          <ChannelStatusDetails key={channel.channelName} item={channel} storeId={live.storeId} />
        ))}
      </ScrollView>
      <LiveActions status={live} />
    </View>
  );
};

const styles = StyleSheet.create({
  tab: { flex: 1 },
  middle: { flex: 1, justifyContent: 'center' },
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 12,
    minHeight: 48,
    paddingHorizontal: 20,
  },
  updated: {
    flexShrink: 1,
    color: colors.grayVariant,
    fontSize: fontScaling(12),
    fontFamily: fonts.families2.medium,
  },
  list: { gap: 12, paddingTop: 4, paddingHorizontal: 20, paddingBottom: 20 },
});
