import { useFocusEffect } from '@react-navigation/native';
import { useCallback } from 'react';
import { ActivityIndicator, Image, ScrollView, StyleSheet, View } from 'react-native';
import { CText } from '@/components/CText';
import { OloRequestHeader } from '@/components/headers/OloRequestHeader';
import { NoDataAvailable } from '@/components/lists/NoDataAvailable';
import { shadows } from '@/components/styles';
import { getText } from '@/core/texts';
import { colors, fonts, Images } from '@/core/theme';
import { fontScaling, isEmpty } from '@/core/utils';
import { useAppState, useDispatch } from '@/state/hooks';
import { RequestTiles } from '../RequestTiles';
import { fetchNewOloStoreSummaryCount } from '../state';

const { zomato, swiggy, brontal } = Images.olo_revamp;

const CHANNELS = [
  { id: 'zomato', label: 'Zomato', icon: zomato },
  { id: 'swiggy', label: 'Swiggy', icon: swiggy },
  { id: 'oaDita', label: 'OA DITA', icon: brontal },
  { id: 'oaDel', label: 'OA Del', icon: brontal },
] as const;

/** How many stores are offline, and how many have each channel off. */
export const OloTavirSummary = () => {
  const dispatch = useDispatch();
  const { fetchStoresSummaryCountResult: summary, fetchStoresSummaryCountLoader: isLoading } =
    useAppState((state) => state.oloRevampState);
  useFocusEffect(
    useCallback(() => {
      dispatch(fetchNewOloStoreSummaryCount());
    }, [dispatch]),
  );

  if (isEmpty(summary)) {
    return (
      <View style={styles.middle}>
        {isLoading ? (
          <ActivityIndicator testID="summaryLoader" size="large" color={colors.themeColor} />
        ) : (
          <NoDataAvailable message={getText('someErrorOccMsg')} />
        )}
      </View>
    );
  }
  return (
    <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={styles.content}>
      <OloRequestHeader
        leftTitle={getText('tavirSummary')}
        rightTitle={getText('tapToViewStores')}
        leftTitleStyle={styles.title}
        rightTitleStyle={styles.hint}
      />
      <RequestTiles counts={summary.requests} />
      <View style={styles.channelsTitle}>
        <OloRequestHeader
          leftTitle={getText('offlineChannelStores')}
          leftTitleStyle={styles.title}
        />
      </View>
      <View style={styles.channels}>
        {CHANNELS.map(({ id, label, icon }) => (
          <View key={id} style={styles.channel}>
            <Image source={icon} resizeMode="contain" style={styles.icon} />
            <View style={styles.texts}>
              <CText
                testID={`${id}Count`}
                textMessage={summary.channels?.[id]}
                style={styles.count}
              />
              <CText textMessage={label} style={styles.label} />
            </View>
          </View>
        ))}
      </View>
    </ScrollView>
  );
};

const styles = StyleSheet.create({
  middle: { flex: 1, justifyContent: 'center', paddingBottom: '30%' },
  // The last tiles can be scrolled clear of the floating button.
  content: { paddingTop: 6, paddingHorizontal: 20, paddingBottom: 190 },
  title: { fontSize: fontScaling(14) },
  hint: { fontSize: fontScaling(12), fontFamily: fonts.families2.medium },
  channelsTitle: { marginTop: 14 },
  channels: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between', rowGap: 12 },
  channel: {
    ...shadows.revamp.small,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    width: '48%',
    minHeight: fontScaling(80),
    padding: 10,
    borderRadius: 10,
    backgroundColor: colors.white,
  },
  icon: { width: fontScaling(55), height: fontScaling(55) },
  texts: { flex: 1 },
  count: {
    color: colors.darkerBlue,
    fontSize: fontScaling(22),
    fontFamily: fonts.families2.semiBold,
  },
  label: {
    color: colors.graniteGrey,
    fontSize: fontScaling(14),
    fontFamily: fonts.families2.medium,
  },
});
