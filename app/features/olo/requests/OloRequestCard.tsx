/*
 * Lays out one request, whose status decides which parts appear. Pending ones show a countdown and
 * the requester, rejected ones the approver's comment instead of both, and completed ones none of
 * these. The card fetches and changes nothing itself: callers pass the request and put their
 * buttons in as children, which come last.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { CountdownTimer } from '@/components/charts/CountdownTimer';
import { StopOLORequestHeader } from '@/components/headers/StopOLORequestHeader';
import { Detail } from '@/components/requests/Detail';
import { RequestCard } from '@/components/requests/RequestCard';
import { AppConstants } from '@/core/constants';
import { OLO_CALENDER_DATE_FORMAT } from '@/core/constants/shared';
import { getText } from '@/core/texts';
import { Images } from '@/core/theme';
import { wp } from '@/core/utils';
import { getMaxDuration, getSecond } from '@/core/utils/dates';
import type { OloRequest } from '../records';
import { getRequestTime, getTimeStamp, isExtension } from '../rules';
import { RequestedChannels } from './RequestedChannels';

const { REQ_PENDING, REQ_REJECTED, REQ_COMPLETED } = AppConstants;
const { storeVector, clock, user, file } = Images.images.requestCard;

interface Props {
  request: OloRequest;
  /** Replaces the requester's e-mail address. */
  submittedBy?: string;
  /** The buttons. */
  children?: ReactNode;
}

/** A request with its channels, requester and remaining time. */
export const OloRequestCard = ({ request, submittedBy, children }: Props) => {
  const { requestId, storeId, requestStatus, actionByUser, approverComments, actions } = request;
  // At most one of these is true, so comment and requester can't appear together. Approved and
  // failed requests show neither but keep the countdown.
  const isPending = requestStatus === REQ_PENDING;
  const isRejected = requestStatus === REQ_REJECTED;
  const day = getRequestTime(OLO_CALENDER_DATE_FORMAT, request);
  const time = getRequestTime('hh:mm A', request);
  // The countdown's length comes from `getMaxDuration`, or is 0 if that gives nothing usable. Its
  // circle is at least 84 wide: a `wp(22)` of 70 becomes 84, while 100 stays 100. The requester
  // falls back with `||`, so an empty `submittedBy` gives way to the e-mail address, then the
  // name, then "-". The rejection comment uses `??`, so an empty one stays empty.
  return (
    <RequestCard
      header={<StopOLORequestHeader requestId={requestId} />}
      lines={[
        { icon: storeVector, look: 'strong', text: `${getText('storeId')}${storeId ?? '-'}` },
        { icon: clock, text: `${day} | ${time}` },
        ...(isExtension(request) ? [{ icon: clock, text: getText('oloExtendRequest') }] : []),
      ]}
    >
      <View style={styles.row}>
        <View style={styles.channels}>
          <RequestedChannels actions={actions} />
        </View>
        {isRejected || requestStatus === REQ_COMPLETED ? null : (
          <CountdownTimer
            ContainerSize={Math.max(wp(22), 84)}
            StrokeWidth={5}
            seconds={getSecond(getMaxDuration(actions) || 0)}
            dateTime={getTimeStamp(request)}
            // The countdown starts with the approval.
            isInventory={isPending}
          />
        )}
      </View>
      {isRejected ? (
        <Detail icon={file} label={getText('reasonsForRejc')} value={approverComments ?? '-'} />
      ) : null}
      {isPending ? (
        <Detail
          icon={user}
          label={getText('submittedBy')}
          value={submittedBy || actionByUser?.email || actionByUser?.name || '-'}
        />
      ) : null}
      {children}
    </RequestCard>
  );
};

/**
 * `flex: 1` gives the channels the width that the countdown leaves, or the whole row without one.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  channels: { flex: 1, gap: 12 },
});
