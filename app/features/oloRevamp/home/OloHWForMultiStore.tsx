import { useFocusEffect } from '@react-navigation/native';
import { useCallback } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { OloHWButton } from '@/components/buttons/OloHWButton';
import { CText } from '@/components/CText';
import { shadows } from '@/components/styles';
import type { HomeWidgetProps } from '@/core/home';
import { isUserCM } from '@/core/session';
import { getText } from '@/core/texts';
import { colors, fonts } from '@/core/theme';
import { fontScaling, isEmpty } from '@/core/utils';
import { useAppState, useDispatch } from '@/state/hooks';
import { openTab } from '../doors';
import { RequestTiles } from '../RequestTiles';
import { fetchNewOloStoreSummaryCount } from '../state';

/** What needs attention in an area, and the ways to its lists. */
export const OloHWForMultiStore = ({ refreshes }: Pick<HomeWidgetProps, 'refreshes'>) => {
  const dispatch = useDispatch();
  const { fetchStoresSummaryCountResult, fetchStoresSummaryCountLoader } = useAppState(
    (state) => state.oloRevampState,
  );
  const look = useCallback(() => {
    dispatch(fetchNewOloStoreSummaryCount());
    // Each refresh of the home is another look.
  }, [refreshes, dispatch]);
  useFocusEffect(look);

  const renderCounts = () => {
    if (!isEmpty(fetchStoresSummaryCountResult)) {
      return <RequestTiles counts={fetchStoresSummaryCountResult.requests} />;
    }
    return (
      <View style={styles.card}>
        <CText
          textMessage={
            fetchStoresSummaryCountLoader
              ? 'Fetching store summary.'
              : 'Unable to fetch store summary.\nPlease try again.'
          }
          style={styles.text}
        />
        {fetchStoresSummaryCountLoader ? (
          <ActivityIndicator size="large" color={colors.themeColor} />
        ) : null}
      </View>
    );
  };

  return (
    <View testID="oloHWForMultiStore" style={styles.widget}>
      <View style={styles.links}>
        {isUserCM() ? (
          <OloHWButton
            testID="liveStatusBtn"
            label={getText('viewLiveStatus')}
            onPress={() => openTab('oloLiveStatus')}
          />
        ) : null}
        <OloHWButton
          testID="summaryBtn"
          label={getText('tavirSumBtnLabel')}
          displayIcon
          onPress={() => openTab('oloSummary')}
        />
      </View>
      {renderCounts()}
    </View>
  );
};

const styles = StyleSheet.create({
  widget: { paddingHorizontal: 16 },
  links: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'flex-end',
    gap: 20,
    minHeight: 40,
  },
  card: {
    ...shadows.revamp.small,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    minHeight: Math.max(fontScaling(86), 80),
    paddingHorizontal: 16,
    borderRadius: 10,
    backgroundColor: colors.white,
  },
  text: {
    color: colors.darkerBlue,
    fontSize: fontScaling(14),
    lineHeight: fontScaling(20),
    fontFamily: fonts.families2.semiBold,
  },
});
