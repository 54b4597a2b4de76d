import { StyleSheet, View } from 'react-native';
import { Card } from '@/components/Card';
import { CText } from '@/components/CText';
import { useMovedRows } from '@/components/lists/useMovedRows';
import { DecisionButtons } from '@/components/requests/DecisionButtons';
import { getStoreID } from '@/core/session';
import { getText } from '@/core/texts';
import { useAppState } from '@/state/hooks';
import { useRequest } from '@/state/useRequest';
import { RequestedChannels } from '../requests/RequestedChannels';
import { useDecision } from '../requests/useDecision';
import { fetchPendingListAction } from '../state';

/** The store's pending request for its line manager. */
export const OLOApprovalReject = () => {
  const store = useAppState(getStoreID);
  const decide = useDecision();
  const { data, isLoading } = useRequest(
    'stopOloState',
    'pendingRequestsList',
    store && (() => fetchPendingListAction(store)),
    [store],
    { atFocus: true },
  );
  // A refresh may show another one.
  useMovedRows(data.slice(0, 1).map(({ requestId }) => String(requestId)));
  const [request] = data;
  if (!request) return null;

  const decision = decide(request);
  return (
    <Card testID="oloApprovalCard" style={styles.card}>
      <View style={styles.title}>
        <CText
          look="subtitle"
          role="heading"
          textMessage={getText(decision.isExtension ? 'oloExtendRequest' : 'OLOOffRequest')}
        />
        <CText look="hint" textMessage={`${getText('storeId')}${request.storeId}`} />
      </View>
      <RequestedChannels actions={request.actions} />
      <DecisionButtons
        {...decision}
        // Somebody else may have decided meanwhile.
        disabled={decision.disabled || isLoading}
        rejectID="oloRejectButton"
        approveID="oloApproveButton"
      />
    </Card>
  );
};

const styles = StyleSheet.create({
  card: { gap: 14, marginHorizontal: 16, padding: 16 },
  title: { gap: 2 },
});
