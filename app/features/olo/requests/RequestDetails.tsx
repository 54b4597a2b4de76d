/*
 * Finds one request, by store or by its own ID, and shows it on the same sheet. Both screens hand
 * the answer of `useRequest` to RequestSheet, where `Answer` is given the function that renders
 * the card. User type and status then choose the buttons.
 */
import { StyleSheet, View } from 'react-native';
import { BackTitle } from '@/components/headers/BackTitle';
import { Answer } from '@/components/lists/Answer';
import { DecisionButtons } from '@/components/requests/DecisionButtons';
import { ScrollScreenContainerHOC } from '@/components/sheets/ScrollScreenContainerHOC';
import { AppConstants } from '@/core/constants';
import { useParams } from '@/core/navigation';
import { getText } from '@/core/texts';
import { useFields } from '@/state/hooks';
import { type Requested, useRequest } from '@/state/useRequest';
import type { OloRequest } from '../records';
import {
  fetchApprovedListAction,
  fetchExtendRequestAction,
  fetchPendingListAction,
} from '../state';
import { OloRequestCard } from './OloRequestCard';
import { RunningButtons } from './RunningButtons';
import { useDecision } from './useDecision';

const { CORPORATE, INV_CHANNEL_OLO, OLO_OFFLINE_STORES, REQ_PENDING, REQ_APPROVED } = AppConstants;

/**
 * Leaves out what is missing: a role without a name gives the role alone, without a dash. With
 * neither it gives an empty string, and the card falls back to the e-mail address.
 */
const getRequester = ({ actionByUser }: OloRequest) =>
  [actionByUser?.role, actionByUser?.name].filter(Boolean).join(' - ');

/** A request with its buttons. */
const RequestSheet = ({ found }: { found: Requested<OloRequest | null | undefined> }) => {
  const { userType } = useFields('homeState', 'userType');
  // The hook runs here, at the top level, and the function it returns is called in the render
  // callback below, where a hook wouldn't be allowed.
  const decide = useDecision();

  const renderSteps = (request: OloRequest) => {
    // Comes before the status checks, so corporate users get no buttons whatever the status.
    if (userType === CORPORATE) return null;
    if (request.requestStatus === REQ_APPROVED) {
      return <RunningButtons requestId={request.requestId} />;
    }
    return request.requestStatus === REQ_PENDING ? <DecisionButtons {...decide(request)} /> : null;
  };

  return (
    <ScrollScreenContainerHOC>
      <View style={styles.sheet}>
        <BackTitle title={getText('requestDetails')} feature={INV_CHANNEL_OLO} />
        <Answer request={found} emptyText={getText('noRecordFound')}>
          {(request) => (
            <OloRequestCard request={request} submittedBy={getRequester(request)}>
              {renderSteps(request)}
            </OloRequestCard>
          )}
        </Answer>
      </View>
    </ScrollScreenContainerHOC>
  );
};

/** The pending or running request of a store that was selected in a list. */
export const RequestDetails = () => {
  const { reqType } = useParams('RequestDetails');
  const storeId = useFields('allStoreDetailState', 'selectedOne').selectedOne.storeId;
  // State field, fetch action and status belong together and are chosen as one. Any type other
  // than `OLO_OFFLINE_STORES` leads to the pending list.
  const [field, ask, status] =
    reqType === OLO_OFFLINE_STORES
      ? (['approvedList', fetchApprovedListAction, REQ_APPROVED] as const)
      : (['pendingRequestsList', fetchPendingListAction, REQ_PENDING] as const);
  // Without a store ID, `storeId &&` passes on the empty value instead of a function that fetches.
  const found = useRequest('stopOloState', field, storeId && (() => ask(storeId)), [storeId], {
    atFocus: true,
  });
  // Only the first entry is shown. An empty list leaves both `request` and `data` undefined.
  const [request] = found.data;
  // Lists of a single status may leave it out.
  const data = request && { ...request, requestStatus: request.requestStatus ?? status };
  return <RequestSheet found={{ ...found, data }} />;
};

/** A request by its id. */
export const OloRequestDetails = () => {
  const { reqId } = useParams('OloRequestDetails');
  // Here the answer is the request itself, not a list, so it goes to the sheet as it is.
  const found = useRequest(
    'OLOReportsState',
    'extendDetails',
    reqId && (() => fetchExtendRequestAction(reqId)),
    [reqId],
    { atFocus: true },
  );
  return <RequestSheet found={found} />;
};

const styles = StyleSheet.create({
  sheet: { padding: 16, paddingTop: 8 },
});
