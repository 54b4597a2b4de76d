/*
 * Shows one request in full and offers the action that its status and the user's rights allow. The
 * id from the route parameters loads the details, and RequestSheet hands them to the functions for
 * facts, badge and buttons. Decisions are sent from here through useDecision, whereas resuming is
 * first confirmed on a sheet of its own.
 */
import { CButton } from '@/components/buttons/CButton';
import { Pill } from '@/components/Pill';
import { DecisionButtons } from '@/components/requests/DecisionButtons';
import { IconLine } from '@/components/requests/IconLine';
import { type FactRows, RequestSheet } from '@/components/requests/RequestSheet';
import { useRunOut } from '@/components/requests/useRunOut';
import { NAVIGATION, navigate, useParams } from '@/core/navigation';
import { getText } from '@/core/texts';
import { formattedDateTime } from '@/core/utils/dates';
import { useMay } from '@/state/home';
import { useRequest } from '@/state/useRequest';
import { getEndsOfRunning } from '../ends';
import { getStoreWithAddress } from '../RequestSummary';
import type { RequestDetails } from '../records';
import { getOloReqDetails } from '../state';
import { getStatusLine, getViewScreenBadgeStatus } from '../status';
import { OloHistoryList } from './OloHistoryList';
import { Person } from './Person';
import { canDecide, canResumeAll } from './requestActions';
import { useDecision } from './useDecision';

const renderBadge = (details: RequestDetails) => {
  const { status, color, bgColor } = getViewScreenBadgeStatus(details);
  return <Pill testID="statusBadge" text={status} color={color} background={bgColor} />;
};

/**
 * Each inner array groups the facts of one row. Spreading a missing requester or approver gives
 * Person no props, so it shows "NA", and a missing history becomes an empty timeline.
 */
const getFacts = (details: RequestDetails): FactRows => [
  [
    {
      label: getText('store'),
      value: getStoreWithAddress(details.storeId, details.storeAddress),
    },
  ],
  [
    { label: getText('requestIdLabel'), value: details.requestId },
    {
      label: getText('createdLabel'),
      value: formattedDateTime(details.createdTimestamp, 'h.mmA, D MMMM'),
    },
  ],
  [
    { label: getText('submittedBy'), children: <Person {...details.requester} /> },
    { label: getText('approver'), children: <Person {...details.approvedBy} /> },
  ],
  [
    {
      label: getText('currentStatus'),
      children: <IconLine testID="currentStatus" {...getStatusLine(details)} />,
    },
  ],
  [
    {
      label: getText('reqHistory'),
      children: <OloHistoryList historyList={details.oloHistory ?? []} />,
    },
  ],
];

/** All details of a request with the possible actions. */
export const OloViewRequestDetails = () => {
  // The default covers a missing parameter, so that the id is a string in the calls below.
  const { viewRequestId: requestId = '' } = useParams('oloNewViewRequestDetails');
  // The id is listed as a dependency because the loading function closes over it.
  const request = useRequest(
    'oloRevampState',
    'oloReqDetailsResult',
    () => getOloReqDetails(requestId),
    [requestId],
    { atFocus: true },
  );
  useRunOut(getEndsOfRunning([request.data]), request);
  const decide = useDecision();
  const mayResume = useMay('resume_olo');

  const renderButtons = (details: RequestDetails) => {
    // Deciding comes first and ends the choice. The details go along with the id, so that the
    // write knows the state the user saw when deciding.
    if (canDecide(details)) return <DecisionButtons {...decide(requestId, details)} />;
    // Both the right to resume and a suitable status are needed. Only the id is passed on, without
    // a channel, which makes the confirmation sheet resume all channels of the request.
    return mayResume && canResumeAll(details) ? (
      <CButton
        testID="resumeAllBtn"
        buttonText={getText('resumeAll')}
        onButtonClick={() => navigate(NAVIGATION.OLO_RESUME_CHANNEL_CONFIRMATION, { requestId })}
      />
    ) : null;
  };

  return (
    <RequestSheet
      title={getText('viewRequest')}
      request={request}
      emptyText={getText('someErrorOccMsg')}
      errorText={getText('someErrorOccMsg')}
      getFacts={getFacts}
      renderBadge={renderBadge}
      renderButtons={renderButtons}
    />
  );
};
