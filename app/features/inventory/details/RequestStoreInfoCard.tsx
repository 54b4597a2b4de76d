/*
 * Shows where a request belongs, who acted on it and when. The tab decides which rows appear: a
 * pending request names its requester, the others name the items instead. Times are formatted once
 * and attached to the person whose action they belong to.
 */
import { StyleSheet, View } from 'react-native';
import { Card } from '@/components/Card';
import { Banner } from '@/components/headers/Banner';
import { Detail } from '@/components/requests/Detail';
import { AppConstants } from '@/core/constants';
import { getText } from '@/core/texts';
import { Images } from '@/core/theme';
import { getItemName } from '@/core/utils/lists';
import type { StoredRequest } from '../records';
import {
  getActiveStatusText,
  getItems,
  getRequestTime,
  getStoreText,
  joinKnown,
  type ReportTab,
} from '../rules';

const { REQ_PENDING, REQ_REJECT, REQ_FAILED } = AppConstants;
const { storeVector, user, clock } = Images.images.requestCard;

interface Props {
  request: StoredRequest;
  tab: ReportTab;
}

/** The store, the requester or approver, and the time. */
export const RequestStoreInfoCard = ({ request, tab }: Props) => {
  const isPending = tab === REQ_PENDING;
  // Date and time are formatted separately so that they can be joined like the other parts, for
  // example "05 Mar 24 | 02:30 PM".
  const times = ['DD MMM YY', 'hh:mm A'].map((format) => getRequestTime(format, tab, request));
  // Empty parts are dropped before joining, so a missing time leaves just the text without a
  // trailing separator.
  const withTimes = (text: string) => [text, ...times].filter(Boolean).join(' | ');
  const approver = joinKnown(request.approverRole, request.approverName);
  const active = getActiveStatusText(request);

  const getPerson = () => {
    // The times stand in the requester's row here, so the approver is shown without them.
    if (isPending) return { label: getText('approver'), value: approver };
    // Covers each remaining tab except the rejected one; the failed tab never gets here, because
    // the card leaves the row out.
    if (tab !== REQ_REJECT) return { label: getText('approvedBy'), value: withTimes(approver) };
    const { rejectedByUserRole, rejectedByUser } = request;
    return {
      label: getText('rejectBy'),
      value: withTimes(joinKnown(rejectedByUserRole, rejectedByUser)),
    };
  };

  return (
    <Card testID="requestStoreInfo" style={styles.card}>
      <Banner titles={[getStoreText(request)]} />
      <View style={styles.details}>
        <Detail icon={storeVector} label={getText('address')} value={request.storeAddress} />
        {isPending ? (
          <Detail
            icon={user}
            label={getText('requestedBy')}
            value={withTimes(joinKnown(request.createdByUserRole, request.createdByUser))}
          />
        ) : (
          <Detail
            icon={Images.images.inventory.itemActive}
            label={getText('itemTurnOff')}
            value={getItemName(getItems(request).map(({ name = '' }) => ({ name })))}
          />
        )}
        {tab === REQ_FAILED ? null : <Detail icon={user} {...getPerson()} />}
        {isPending ? (
          <Detail icon={clock} label={getText('status')} value={getText('pendingTab')} />
        ) : null}
        {active ? <Detail icon={clock} label={getText('status')} value={active} /> : null}
      </View>
    </Card>
  );
};

/**
 * The card has no padding of its own, so the banner reaches its edges; the details bring their
 * own.
 */
const styles = StyleSheet.create({
  card: { padding: 0 },
  details: { gap: 12, padding: 14 },
});
