import { useState } from 'react';
import { useSubmit } from '@/components/requests/useSubmit';
import { recordClick } from '@/core/analytics';
import { AppConstants } from '@/core/constants';
import { NAVIGATION, navigate } from '@/core/navigation';
import { getText } from '@/core/texts';
import { convertTimeToUtcTime } from '@/core/utils/dates';
import { useMay } from '@/state/home';
import { useFields } from '@/state/hooks';
import { confirmApproval } from '../confirmations';
import type { OloRequest } from '../records';
import { isExtension } from '../report';
import { approvedRequestAction } from '../state';

const { API_REQ_APPROVED, API_REQ_APPROVED_REMARK, INV_CHANNEL_OLO } = AppConstants;

/** Approves requests, or opens the sheet for the reason of a rejection. */
export const useDecision = () => {
  const { employeeDetails } = useFields('homeState', 'employeeDetails');
  const mayApprove = useMay('approve_olo');
  const mayReject = useMay('view_olo');
  const [submit, isSending] = useSubmit();
  const [approved, setApproved] = useState<number>();

  const approve = (request: OloRequest) => {
    const { requestId } = request;
    setApproved(requestId);
    submit(
      approvedRequestAction(
        {
          requestId,
          status: API_REQ_APPROVED,
          approverEmployeeCode: employeeDetails?.employeeCode ?? '',
          approvalTimeStamp: convertTimeToUtcTime(),
          approverRemarks: API_REQ_APPROVED_REMARK,
        },
        confirmApproval(request),
        request,
      ),
    );
    recordClick(getText('approve'), INV_CHANNEL_OLO);
  };

  const reject = (request: OloRequest) => {
    recordClick(getText('Reject'), INV_CHANNEL_OLO);
    navigate(NAVIGATION.REJECT_REQUEST, { ...request, type: INV_CHANNEL_OLO });
  };

  /** The props of a request's buttons. They are disabled while a decision is being sent. */
  return (request: OloRequest) => ({
    running: isSending && approved === request.requestId ? ('approve' as const) : undefined,
    disabled: isSending,
    isExtension: isExtension(request),
    onApprove: mayApprove ? () => approve(request) : undefined,
    onReject: mayReject ? () => reject(request) : undefined,
  });
};
