/*
 * Shows a request as a card in a list: store, status, requester, channels and reason. If a change
 * of the request waits for a decision, the card describes that change and not the original
 * request, so that approvers see what they decide on.
 */
import type { ReactNode } from 'react';
import { CButton } from '@/components/buttons/CButton';
import { RequestCard } from '@/components/requests/RequestCard';
import { formatDuration, getChannelNameList } from '@/components/sheets/AllReqSuccessDetails';
import { OLOSTATUS } from '@/core/constants';
import { getText } from '@/core/texts';
import { Images } from '@/core/theme';
import { formattedDateTime } from '@/core/utils/dates';
import { getStoreWithAddress } from '../RequestSummary';
import type { RequestEntry } from '../records';
import { getStatusLine } from '../status';
import { getAskedChange } from './requestActions';

/**
 * A change carries its reason ready to show, while a request keeps it inside reasonDetails;
 * getWish brings both into one shape.
 */
interface Props {
  item: RequestEntry;
  onPress: () => void;
  /** Replaces "View Details". */
  children?: ReactNode;
}

/** What is asked for: the request, or a change of it. */
const getWish = (item: RequestEntry) => {
  const change = getAskedChange(item);
  if (change) return { ...change, isWaiting: true };
  const { channels, duration, reason, currentStatus } = item;
  const isWaiting = currentStatus === OLOSTATUS.PENDING;
  return { channels, duration, reason: reason?.reasonDetails, isWaiting };
};

/**
 * Children that are null or undefined leave the "View Details" button in place, which lets a
 * caller pass null when it has no buttons of its own. A false would remove the button.
 */
export const RequestItemCard = ({ item, onPress, children }: Props) => {
  const { requester, createdTimestamp } = item;
  const { channels, duration, reason, isWaiting } = getWish(item);
  // The duration is shown only while something waits for a decision. Otherwise this is false, and
  // the line with the clock is left out.
  const time = isWaiting && formatDuration(duration?.durationInMins);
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
        ...(time
          ? [{ icon: Images.images.requestCard.clock, text: `${getText('Duration')}: ${time}` }]
          : []),
      ]}
      details={[
        { label: getText('channels'), value: getChannelNameList(channels) },
        { label: getText('Reason'), value: reason || 'NA' },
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
