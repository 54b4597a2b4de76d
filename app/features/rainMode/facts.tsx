import { CText } from '@/components/CText';
import type { FactRows } from '@/components/requests/RequestSheet';
import { useAtTime } from '@/components/useClock';
import { getText } from '@/core/texts';
import { readable } from '@/core/theme';
import type { RainModeRequest } from './records';
import { getApprovals, getExtensionDetails, isRequestActive, isRequestPending } from './rules';
import {
  convertIsoToReadableTime,
  getApprovalTime,
  getApproverName,
  getAskedTime,
  getPersonText,
  getReasonDetails,
  getRestrictionTypesAsString,
  getStatusStyle,
  getStoreText,
  NO_STATUS,
  showRemainingTime,
} from './texts';

/**
 * The status with the remaining minutes. For pending requests the requested minutes, except in the
 * brief text.
 */
export const useStatusText = (request: RainModeRequest, isBrief = false) =>
  useAtTime(() =>
    isRequestActive(request) || (!isBrief && isRequestPending(request))
      ? showRemainingTime(request)
      : request.requestStatus?.statusDetail || NO_STATUS,
  );

const Status = ({ request, isBrief }: { request: RainModeRequest; isBrief: boolean }) => {
  const { statusColor } = getStatusStyle(request.requestStatus?.generalStatus);
  return (
    <CText
      look="strong"
      testID="requestStatusText"
      color={statusColor && readable(statusColor)}
      textMessage={useStatusText(request, isBrief)}
    />
  );
};

const withTime = (text: string, time: string) => [text, time].filter(Boolean).join(', ');

const getApproval = (request: RainModeRequest) => {
  const isApproved = getApprovals(request).length + getExtensionDetails(request).length > 0;
  return withTime(getApproverName(request), isApproved ? getApprovalTime(request) : '');
};

/** What a waiting extension asks for. */
export const getExtensionFacts = (request: RainModeRequest) => {
  const value = getAskedTime(request);
  return value ? [{ label: getText('extensionReq'), value }] : [];
};

/** The details of a request; in brief without the times of its steps. */
export const getFacts = (request: RainModeRequest, isBrief = false): FactRows => [
  [
    {
      label: getText('store'),
      children: (
        <>
          <CText look="value" textMessage={getStoreText(request)} numberOfLines={1} />
          {isBrief ? null : (
            <CText look="hint" textMessage={request.storeDetails || '-'} numberOfLines={1} />
          )}
        </>
      ),
    },
  ],
  [
    { label: getText('requestIdLabel'), value: request.rdmRequestId },
    { label: getText('durationLabel'), value: `${request.duration?.durationInMins ?? 0} mins` },
  ],
  ...getExtensionFacts(request).map((fact) => [fact]),
  [{ label: getText('status'), children: <Status request={request} isBrief={isBrief} /> }],
  [
    {
      label: getText('restrictionReq'),
      value: getRestrictionTypesAsString(request.restrictions) || '-',
    },
  ],
  [{ label: getText('Reasons'), value: getReasonDetails(request) }],
  [
    {
      label: getText('requestedBy'),
      value: withTime(
        getPersonText(request.sender),
        isBrief ? '' : convertIsoToReadableTime(request.createdDateTime),
      ),
    },
  ],
  [
    {
      label: getText('approver'),
      value: isBrief ? getPersonText(request.approver) : getApproval(request),
    },
  ],
];
