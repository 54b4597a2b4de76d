import type { ReactNode } from 'react';
import { CButton } from '@/components/buttons/CButton';
import { RequestCard } from '@/components/requests/RequestCard';
import { getChannelNameList } from '@/components/sheets/AllReqSuccessDetails';
import { getText } from '@/core/texts';
import { Images } from '@/core/theme';
import { formattedDateTime } from '@/core/utils/dates';
import { getStoreWithAddress } from '../RequestSummary';
import type { RequestEntry } from '../records';
import { getStatusLine } from '../status';

interface Props {
  item: RequestEntry;
  onPress: () => void;
  /** Replaces "View Details". */
  children?: ReactNode;
}

export const RequestItemCard = ({ item, onPress, children }: Props) => {
  const { requester, createdTimestamp } = item;
  const submitted = formattedDateTime(createdTimestamp, 'hh:mm A, DD MMM YYYY');
  return (
    <RequestCard
      title={getStoreWithAddress(item.storeId, item.storeAddress)}
      lines={[
        { testID: 'requestStatus', ...getStatusLine(item) },
        {
          icon: Images.storeBeat.personIcon,
          text: `By ${requester?.role ?? ''}- ${requester?.name ?? ''} | ${submitted}`,
        },
      ]}
      details={[
        { label: getText('channels'), value: getChannelNameList(item.channels) },
        { label: getText('Reason'), value: item.reason?.reasonDetails || 'NA' },
      ]}
      onPress={onPress}
    >
      {children ?? (
        <CButton
          testID="viewDetailsBtn"
          buttonText={getText('viewDetails')}
          onButtonClick={onPress}
        />
      )}
    </RequestCard>
  );
};
