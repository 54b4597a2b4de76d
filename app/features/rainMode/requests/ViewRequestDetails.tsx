import { RequestSheet } from '@/components/requests/RequestSheet';
import { useRunOut } from '@/components/requests/useRunOut';
import { navigateBack, useParams } from '@/core/navigation';
import { getText } from '@/core/texts';
import { useRequest } from '@/state/useRequest';
import { getFacts } from '../facts';
import type { RainModeRequest } from '../records';
import { getEnds } from '../rules';
import { StatusBadge } from '../StatusBadge';
import { fetchRainModeRequestDetailById } from '../state';
import { useRequestButtons } from './useRequestButtons';

const renderBadge = ({ requestStatus }: RainModeRequest) => (
  <StatusBadge status={requestStatus?.generalStatus} />
);

/** All details of a request with the possible actions. */
export const ViewRequestDetails = () => {
  const { requestedData, callBack } = useParams('VIEWREQUEST');
  const id = String(requestedData?.rdmRequestId ?? '');
  const found = useRequest(
    'rainModeState',
    'rainModeRequestDetail',
    id && (() => fetchRainModeRequestDetailById(id)),
    [id],
  );
  useRunOut(getEnds([found.data]), found);
  const renderButtons = useRequestButtons(() => {
    callBack?.();
    navigateBack();
  });
  // While another request is still shown, its buttons are hidden.
  const isRight = String(found.data.rdmRequestId) === id;
  return (
    <RequestSheet
      title={getText('viewRequest')}
      request={{ ...found, data: isRight ? found.data : {} }}
      getFacts={getFacts}
      renderBadge={renderBadge}
      renderButtons={renderButtons}
    />
  );
};
