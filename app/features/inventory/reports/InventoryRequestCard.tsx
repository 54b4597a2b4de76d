import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { OloHWButton } from '@/components/buttons/OloHWButton';
import { CText } from '@/components/CText';
import { StopOLORequestHeader } from '@/components/headers/StopOLORequestHeader';
import { Detail } from '@/components/requests/Detail';
import { RequestCard } from '@/components/requests/RequestCard';
import { AppConstants } from '@/core/constants';
import { NOT_AV } from '@/core/constants/shared';
import { getText } from '@/core/texts';
import { Images } from '@/core/theme';
import { formatInventoryItemName } from '@/core/utils';
import { OffTimeRing } from '../details/OffTimeRing';
import type { StoredItem, StoredRequest } from '../records';
import {
  getActiveStatusText,
  getItems,
  getLongest,
  getRequestTime,
  getStoreText,
  type ReportTab,
  textFormatingForInventoryCard,
} from '../rules';

const { REQ_APPROVED, REQ_COMPLETED, REQ_RESUME_INITIATED, REQ_APPROVED_INITIATED } = AppConstants;
const { EOD, OTR } = AppConstants;
const { storeVector, clock } = Images.images.requestCard;
const { itemActive } = Images.images.inventory;

interface Props {
  request: StoredRequest;
  tab: ReportTab;
  onViewMore: () => void;
  /** The buttons. */
  children?: ReactNode;
}

const getTimeLabel = (tab: ReportTab, status?: string) => {
  if (tab !== REQ_APPROVED) return getText('requestedTime');
  return getText(status === REQ_APPROVED_INITIATED ? 'approverInitiated' : 'approvedTime');
};

const Names = ({ items }: { items: StoredItem[] }) =>
  items.map(({ itemId, name = '' }, index) => (
    <CText
      key={itemId}
      look="body"
      textMessage={textFormatingForInventoryCard(
        formatInventoryItemName(name),
        index,
        items.length,
      )}
    />
  ));

/** A request with its items and their remaining time. */
export const InventoryRequestCard = ({ request, tab, onViewMore, children }: Props) => {
  const { requestId, inventoryRequestStatus: status = '' } = request;
  const items = getItems(request);
  const longest = getLongest(items);
  const { duration, eodFlag, otrFlag } = longest;
  // Requests that aren't off yet, or not any more, have no remaining time.
  const hasRing = status !== REQ_COMPLETED && status !== REQ_APPROVED_INITIATED;
  const isRunning = status === REQ_APPROVED || status === REQ_RESUME_INITIATED;
  const day = getRequestTime('DD MMM YYYY', tab, request);
  const active = getActiveStatusText(request);
  return (
    <RequestCard
      header={<StopOLORequestHeader requestId={requestId} />}
      lines={[
        {
          icon: storeVector,
          look: 'strong',
          text: getStoreText(request),
        },
      ]}
    >
      <View style={styles.row}>
        <View style={styles.items}>
          <Detail icon={itemActive} label={`${getText('itemTurnOff')}(${items.length})`}>
            <Names items={items} />
            <OloHWButton
              testID="viewProductsDetails"
              label={getText('viewProductsDetails')}
              displayIcon
              onPress={onViewMore}
              style={styles.link}
            />
          </Detail>
        </View>
        {hasRing ? (
          <OffTimeRing time={longest} start={isRunning ? request.approvalTimeStamp : null} />
        ) : null}
      </View>
      {hasRing ? null : (
        <Detail
          icon={clock}
          label={getText('Duration')}
          value={(otrFlag && OTR) || (eodFlag && EOD) || `${duration} ${getText('mins')}`}
        />
      )}
      <Detail
        icon={clock}
        label={getTimeLabel(tab, status)}
        value={day ? `${day}, ${getRequestTime('hh:mm A', tab, request)}` : NOT_AV}
      />
      {active ? <Detail icon={clock} label={getText('status')} value={active} /> : null}
      {children}
    </RequestCard>
  );
};

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  items: { flex: 1 },
  link: { minHeight: 32 },
});
