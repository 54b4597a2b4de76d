/*
 * Shows the closure time and the requests of a chosen period, with a filter by status. Period and
 * filter are kept here and go into useRequests, which returns the insight for the card and the
 * list of requests. One useDecision serves all rows, and each row gets its own buttons from it by
 * request id.
 */
import { memo, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { CText } from '@/components/CText';
import { FilteredList } from '@/components/lists/FilteredList';
import { DecisionButtons } from '@/components/requests/DecisionButtons';
import { NAVIGATION, navigate } from '@/core/navigation';
import { isUserGdmOrStoreManager } from '@/core/session';
import { getText } from '@/core/texts';
import type { RequestEntry } from '../records';
import { DurationSelector, FIRST_PERIOD } from './DurationSelector';
import { RequestItemCard } from './RequestItemCard';
import { canDecideInList } from './requestActions';
import { getStatusFilters, PENDING } from './statusFilters';
import { TurnOffDurationCard } from './TurnOffDurationCard';
import { useDecision } from './useDecision';
import { useRequests } from './useRequests';

interface Props {
  /** Shows only this store's requests. */
  storeId?: string | null;
}

const open = (viewRequestId: string) =>
  navigate(NAVIGATION.OLO_NEW_VIEW_REQUEST_DETAILS, {
    viewRequestId,
    from: NAVIGATION.OLO_NEW_CONSOLIDATED_DETAILS,
  });

/**
 * Memo compares these props by identity, so a row renders again once its item, the kind of list or
 * decide is a new value. An object or function created inline for a row would undo the saving.
 */
interface RowProps {
  item: RequestEntry;
  isPendingList: boolean;
  decide: ReturnType<typeof useDecision>;
}

/** Memoised, so that scrolling renders only new rows. */
const Row = memo(({ item, isPendingList, decide }: RowProps) => (
  <RequestItemCard item={item} onPress={() => open(item.requestId)}>
    {canDecideInList(item, isPendingList) ? (
      <DecisionButtons {...decide(item.requestId, item)} />
    ) : null}
  </RequestItemCard>
));

/** The requests of a period, and how long channels were off. */
export const RequestsTab = ({ storeId = null }: Props) => {
  // The array is new at each render, but its entries are shared constants. That is why the
  // comparison with PENDING below works by identity. Stores have no such filter, so isPendingList
  // stays false for them.
  const filters = getStatusFilters(isUserGdmOrStoreManager());
  const [period, setPeriod] = useState(FIRST_PERIOD);
  // The first filter, "All", is only the starting value; later renders keep the user's choice.
  const [filter, setFilter] = useState(filters[0]);
  const { insight, requests } = useRequests(storeId, period, filter);
  const decide = useDecision();

  // Where canDecideInList says no, the row passes null and the card falls back to "View Details".
  // A waiting change gets its buttons only under the "Pending" filter.
  return (
    <FilteredList
      testID="requestList"
      filters={filters}
      selected={filter}
      onSelect={setFilter}
      request={requests}
      keyExtractor={({ requestId }) => requestId}
      renderItem={({ item }) => (
        <Row item={item} isPendingList={filter === PENDING} decide={decide} />
      )}
    >
      <View style={styles.heading}>
        <CText
          look="strong"
          role="heading"
          textMessage={getText('closureInsights')}
          style={styles.title}
        />
        <DurationSelector period={period} onChange={setPeriod} />
      </View>
      <TurnOffDurationCard insight={insight} />
      <CText
        look="strong"
        role="heading"
        textMessage={getText('reqHistory')}
        style={[styles.title, styles.history]}
      />
    </FilteredList>
  );
};

const styles = StyleSheet.create({
  heading: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    marginBottom: 12,
  },
  title: { flexShrink: 1, textTransform: 'uppercase' },
  history: { marginTop: 24, marginBottom: 12 },
});
