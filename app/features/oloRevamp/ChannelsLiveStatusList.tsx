import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useEffect, useRef, useState } from 'react';
import { ActivityIndicator, ScrollView, StyleSheet, View } from 'react-native';
import { CText } from '@/components/CText';
import { getText } from '@/core/texts';
import { colors, fonts, Images } from '@/core/theme';
import { fontScaling, isEmpty } from '@/core/utils';
import { formattedDateTime } from '@/core/utils/dates';
import { useAppState, useDispatch } from '@/state/hooks';
import { ChannelStatusDetails } from './ChannelStatusDetails';
import { LiveActions } from './LiveActions';
import { OloHWRefreshButton } from './OloHWRefreshButton';
import { StatusError } from './StatusError';
import { fetchOloLiveStatus } from './state';

/** When the last answer came, by the phone's clock. */
const useLastUpdated = (isLoading: boolean) => {
  const [text, setText] = useState('');
  const wasLoading = useRef(isLoading);
  useEffect(() => {
    if (wasLoading.current && !isLoading) {
      setText(`Last Updated ${formattedDateTime(new Date(), 'h.mmA, DD MMM')}`);
    }
    wasLoading.current = isLoading;
  }, [isLoading]);
  return text;
};

/** The channels of one store, and what can be done about them. */
export const ChannelsLiveStatusList = () => {
  const dispatch = useDispatch();
  const { selectedOLOStore, OloLiveStatusData, OloLiveStatusLoader, OloLiveStatusError } =
    useAppState((state) => state.oloRevampState);
  const lastUpdated = useLastUpdated(OloLiveStatusLoader);
  const look = useCallback(() => {
    if (selectedOLOStore) dispatch(fetchOloLiveStatus(selectedOLOStore));
  }, [selectedOLOStore, dispatch]);
  useFocusEffect(look);

  if (!isEmpty(OloLiveStatusError) && !OloLiveStatusLoader) {
    return (
      <StatusError
        picture={Images.olo_revamp.refreshErrorIcon}
        text={getText('refreshErrorText')}
        onRefresh={look}
      />
    );
  }
  if (isEmpty(OloLiveStatusData)) {
    return (
      <View style={styles.middle}>
        <ActivityIndicator testID="liveStatusLoader" size="large" color={colors.themeColor} />
      </View>
    );
  }
  return (
    <View style={styles.tab}>
      <View style={styles.header}>
        <CText testID="lastUpdated" textMessage={lastUpdated} style={styles.updated} />
        <OloHWRefreshButton onPress={look} isBusy={OloLiveStatusLoader} />
      </View>
      <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={styles.list}>
        {OloLiveStatusData.channelStatus?.map((channel) => (
          <ChannelStatusDetails
            key={channel.channelName}
            item={channel}
            storeId={OloLiveStatusData.storeId}
          />
        ))}
      </ScrollView>
      <LiveActions status={OloLiveStatusData} />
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
