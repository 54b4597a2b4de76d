import { CButton } from '@/components/buttons/CButton';
import { Answer } from '@/components/lists/Answer';
import { Pill } from '@/components/Pill';
import { DecisionButtons } from '@/components/requests/DecisionButtons';
import { IconLine } from '@/components/requests/IconLine';
import { Person } from '@/components/requests/Person';
import { Facts, RequestSheet } from '@/components/requests/RequestSheet';
import { flatButton } from '@/components/styles';
import { NAVIGATION, navigate, useParams } from '@/core/navigation';
import { getText } from '@/core/texts';
import { isEmpty } from '@/core/utils';
import { formattedDateTime } from '@/core/utils/dates';
import { useRequest } from '@/state/useRequest';
import { getStoreWithAddress } from '../RequestSummary';
import type { RequestDetails } from '../records';
import { getOloReqDetails } from '../state';
import { getStatusLine, getViewScreenBadgeStatus } from '../status';
import { OloHistoryList } from './OloHistoryList';
import { canDecide, canResumeAll } from './requestActions';
import { useDecision } from './useDecision';

const StatusBadge = ({ details }: { details: RequestDetails }) => {
  const { status, color, bgColor } = getViewScreenBadgeStatus(details);
  return <Pill testID="statusBadge" text={status} color={color} background={bgColor} />;
};

const getFacts = (details: RequestDetails) => [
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

/** One request in full, with what the user may do about it now. */
export const OloViewRequestDetails = () => {
  const { viewRequestId: requestId = '' } = useParams('oloNewViewRequestDetails');
  const request = useRequest(
    'oloRevampState',
    'oloReqDetailsResult',
    () => getOloReqDetails(requestId),
    [requestId],
    { atFocus: true },
  );
  const decide = useDecision();

  return (
    <RequestSheet
      title={getText('viewRequest')}
      badge={isEmpty(request.data) ? null : <StatusBadge details={request.data} />}
    >
      <Answer request={request} emptyText={getText('someErrorOccMsg')}>
        {(details) => (
          <>
            <Facts rows={getFacts(details)} />
            {canDecide(details) ? <DecisionButtons {...decide(requestId)} /> : null}
            {canResumeAll(details) ? (
              <CButton
                testID="resumeAllBtn"
                buttonText={getText('resumeAll')}
                onButtonClick={() =>
                  navigate(NAVIGATION.OLO_RESUME_CHANNEL_CONFIRMATION, { requestId })
                }
                buttonStyle={flatButton}
              />
            ) : null}
          </>
        )}
      </Answer>
    </RequestSheet>
  );
};
