import { memo } from 'react';
import { CardButtons } from '@/components/buttons/CardButtons';
import { CallApprover } from '@/components/requests/CallApprover';
import { DecisionButtons } from '@/components/requests/DecisionButtons';
import { Detail } from '@/components/requests/Detail';
import { useAtTime } from '@/components/useClock';
import { AppConstants } from '@/core/constants';
import { NAVIGATION, navigate } from '@/core/navigation';
import { getText } from '@/core/texts';
import { Images } from '@/core/theme';
import { useMay } from '@/state/home';
import { useFields } from '@/state/hooks';
import { getSteps, recordPress } from '../details/steps';
import { useDecides, useDecision } from '../details/useDecision';
import type { StoredRequest } from '../records';
import { getExtendable, joinKnown, type ReportTab } from '../report';
import { InventoryRequestCard } from './InventoryRequestCard';

const { GDM, REQ_PENDING, REQ_APPROVED, REQ_FAILED, REQ_REJECT } = AppConstants;
const { REQ_RESUME_FAILURE, REQ_EXTEND_APPROVAL_PENDING, REQ_EXTEND_REJECTED } = AppConstants;
const { user, file } = Images.images.requestCard;

interface Props {
  request: StoredRequest;
  tab: ReportTab;
}

const Decision = ({ request }: Props) => <DecisionButtons {...useDecision(request)} />;

const Pending = (props: Props) => {
  const { approverRole, approverName, approverMobileNo } = props.request;
  const { userType } = useFields('homeState', 'userType');
  if (useDecides()) return <Decision {...props} />;
  return userType === GDM ? (
    <CallApprover name={joinKnown(approverRole, approverName)} mobile={approverMobileNo} />
  ) : null;
};

const Approved = ({ request, tab }: Props) => {
  const { inventoryRequestStatus: status, inventoryRequestActiveStatus: active } = request;
  const { extend, resume } = getSteps(request, tab);
  const mayExtend = useMay('extend_inventory');
  const mayResume = useMay('resume_inventory');
  const hasTimeLeft = useAtTime((now) => getExtendable(request, now).length > 0);
  if (status !== REQ_APPROVED && active !== REQ_RESUME_FAILURE) return null;
  return (
    <>
      <Detail
        icon={user}
        label={getText('approvedBy')}
        value={joinKnown(request.approverRole, request.approverName)}
      />
      <CardButtons
        buttons={[
          mayExtend && hasTimeLeft && active !== REQ_EXTEND_APPROVAL_PENDING && extend,
          mayResume && resume,
        ]}
      />
    </>
  );
};

const Rejected = ({ request, tab }: Props) => {
  const mayStop = useMay('stop_inventory');
  // Only more time was refused.
  const isOff = request.inventoryRequestActiveStatus === REQ_EXTEND_REJECTED;
  return (
    <>
      <Detail
        icon={file}
        label={getText('reasonForRejection')}
        value={request.approverComments || '-'}
      />
      <CardButtons buttons={[mayStop && !isOff && getSteps(request, tab).resubmit]} />
    </>
  );
};

const Failed = ({ request, tab }: Props) =>
  request.retryFlag ? <CardButtons buttons={[getSteps(request, tab).retry]} /> : null;

/** The buttons of a request by tab. */
const FOOTERS = {
  [REQ_PENDING]: Pending,
  [REQ_APPROVED]: Approved,
  [REQ_REJECT]: Rejected,
  [REQ_FAILED]: Failed,
};

/** A request in the report with its buttons. */
export const InventoryReportRow = memo((props: Props) => {
  const { request, tab } = props;
  const Footer = FOOTERS[tab];
  const viewMore = () => {
    recordPress('viewMore');
    navigate(NAVIGATION.INVENTORY_VIEW_MORE, { id: request.requestId, selectedTab: tab });
  };
  return (
    <InventoryRequestCard request={request} tab={tab} onViewMore={viewMore}>
      <Footer {...props} />
    </InventoryRequestCard>
  );
});
