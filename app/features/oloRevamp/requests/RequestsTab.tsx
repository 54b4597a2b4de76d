import { useState } from 'react';
import { ActivityIndicator, FlatList, StyleSheet, View } from 'react-native';
import { CText } from '@/components/CText';
import { DurationSelector, FIRST_PERIOD } from '@/components/dates/DurationSelector';
import { ListEnd } from '@/components/lists/ListEnd';
import { ListFilters } from '@/components/lists/ListFilters';
import { NoDataAvailable } from '@/components/lists/NoDataAvailable';
import { DecisionButtons } from '@/components/requests/DecisionButtons';
import { NAVIGATION, navigate } from '@/core/navigation';
import { isUserGdmOrStoreManager } from '@/core/session';
import { getText } from '@/core/texts';
import { colors, fonts } from '@/core/theme';
import { fontScaling, isEmpty } from '@/core/utils';
import { RefreshControl } from '@/platform/RefreshControl';
import type { RequestEntry } from '../records';
import { RequestItemCard } from './RequestItemCard';
import { canDecideInList } from './requestActions';
import { getStatusFilters, PENDING } from './statusFilters';
import { TurnOffDurationCard } from './TurnOffDurationCard';
import { useDecision } from './useDecision';
import { useRequests } from './useRequests';

interface Props {
  /** Shows the requests of this store instead of all that the user may see. */
  storeId?: string | null;
}

/** How long channels were off in a period, and the requests of that time. */
export const RequestsTab = ({ storeId = null }: Props) => {
  const filters = getStatusFilters(isUserGdmOrStoreManager());
  const [period, setPeriod] = useState(FIRST_PERIOD);
  const [filter, setFilter] = useState(filters[0]);
  const requests = useRequests(storeId, period, filter);

  // The list itself shows what has become of a refused decision.
  const decide = useDecision(() => {});

  const renderCard = ({ item }: { item: RequestEntry }) => {
    const { requestId } = item;
    return (
      <RequestItemCard
        item={item}
        onPress={() =>
          navigate(NAVIGATION.OLO_NEW_VIEW_REQUEST_DETAILS, {
            viewRequestId: requestId,
            from: NAVIGATION.OLO_NEW_CONSOLIDATED_DETAILS,
          })
        }
        decision={
          canDecideInList(item, filter === PENDING) ? (
            <DecisionButtons {...decide(requestId)} />
          ) : undefined
        }
      />
    );
  };

  const renderNone = () =>
    requests.isLoading ? (
      <ActivityIndicator
        testID="requestsLoader"
        size="large"
        color={colors.themeColor}
        style={styles.none}
      />
    ) : (
      <View style={styles.none}>
        <NoDataAvailable message={requests.error.error} />
      </View>
    );

  return (
    <FlatList
      testID="requestList"
      data={requests.list}
      keyExtractor={({ requestId }) => requestId}
      renderItem={renderCard}
      style={styles.tab}
      contentContainerStyle={styles.content}
      showsVerticalScrollIndicator={false}
      refreshControl={
        <RefreshControl
          refreshing={false}
          onRefresh={requests.reload}
          tintColor={colors.themeColor}
        />
      }
      // A page that didn't come is asked for by hand.
      onEndReached={() => isEmpty(requests.error) && requests.loadMore()}
      onEndReachedThreshold={0.1}
      ListHeaderComponent={
        <>
          <View style={styles.heading}>
            <CText role="heading" textMessage={getText('closureInsights')} style={styles.title} />
            <DurationSelector period={period} onChange={setPeriod} />
          </View>
          <TurnOffDurationCard hours={requests.hours} isLoading={requests.areHoursLoading} />
          <CText
            role="heading"
            textMessage={getText('reqHistory')}
            style={[styles.title, styles.history]}
          />
          <ListFilters filters={filters} selected={filter} onSelect={setFilter} />
        </>
      }
      ListEmptyComponent={renderNone()}
      ListFooterComponent={
        requests.list.length > 0 ? (
          <View style={styles.end}>
            <ListEnd
              isLoading={requests.isLoadingMore}
              error={requests.error}
              onRetry={requests.loadMore}
            />
          </View>
        ) : null
      }
    />
  );
};

const styles = StyleSheet.create({
  tab: { flex: 1 },
  // The last card can be scrolled clear of the floating button.
  content: { paddingHorizontal: 20, paddingBottom: 190 },
  heading: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    marginVertical: 12,
  },
  title: {
    flexShrink: 1,
    color: colors.darkerBlue,
    fontSize: fontScaling(15),
    fontFamily: fonts.families2.semiBold,
    textTransform: 'uppercase',
  },
  history: { marginTop: 24, marginBottom: 12 },
  none: { height: 200, justifyContent: 'center' },
  end: { marginTop: 8 },
});
