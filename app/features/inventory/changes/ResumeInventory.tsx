/*
 * Shows a request whose items are off and resumes all of them together when the user confirms;
 * single items can't be chosen. If `isOver` holds for the loaded request, there is nothing left to
 * confirm: a line with the status is added, the rings get no start and the button is disabled.
 * Otherwise `confirm` builds the data and the content of the confirmation from the loaded request
 * and submits both.
 */
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { Card } from '@/components/Card';
import { StopOLORequestHeader } from '@/components/headers/StopOLORequestHeader';
import { Answer } from '@/components/lists/Answer';
import { Detail } from '@/components/requests/Detail';
import { LabelledValue } from '@/components/requests/LabelledValue';
import { RequestCard } from '@/components/requests/RequestCard';
import { useSubmit } from '@/components/requests/useSubmit';
import { ScreenContainerHOC } from '@/components/sheets/ScreenContainerHOC';
import { feature, handleRecordUserInteractionForDropdownItem } from '@/core/analytics';
import { AppConstants } from '@/core/constants';
import { OLO_CALENDER_DATE_FORMAT } from '@/core/constants/shared';
import { navigateBack, useParams } from '@/core/navigation';
import { getText } from '@/core/texts';
import { colors, Images } from '@/core/theme';
import { formatInventoryItemName } from '@/core/utils';
import { useRequest } from '@/state/useRequest';
import { getConfirmObjectForInventoryResume } from '../confirmations';
import { OffProducts } from '../details/OffProducts';
import { OffTimeRing } from '../details/OffTimeRing';
import { getDuration, getDurationText } from '../entries';
import { InventorySheetButtons } from '../InventorySheetButtons';
import { InventorySheetHeader } from '../InventorySheetHeader';
import { createRequestObjectForResume } from '../orders';
import { getActiveStatusText, getItems, getRequestTime, getStoreText, isOver } from '../rules';
import { fetchInvRequestAction, resumeInventoryAction } from '../state';

const { storeVector, clock, layer, file } = Images.images.requestCard;

/** Resumes all items of a request early. */
export const ResumeInventory = () => {
  const { requestID = 0 } = useParams('ResumeTurnedoffInventory');
  const details = useRequest(
    'InventoryReportState',
    'requestDetails',
    () => fetchInvRequestAction(requestID),
    [requestID],
    { atFocus: true },
  );
  const [submit, isSending] = useSubmit(true);
  // One flag serves all cards, so opening the products of one item opens those of the others too.
  const [showsProducts, setShowsProducts] = useState(false);
  // While this is undefined, `resumed` below stays empty and the button is disabled.
  const request = details.data;
  // Somebody else may have been faster.
  const resumed = request && isOver(request) ? getActiveStatusText(request) : '';

  const confirm = () => {
    // The button is disabled without a request as well. This check also lets the calls below take
    // `request` as defined.
    if (!request) return;
    // Nothing on this screen can be edited, so the confirmation and the data both come straight
    // from the stored request.
    const confirmation = getConfirmObjectForInventoryResume(request);
    submit(resumeInventoryAction(createRequestObjectForResume(request), confirmation, request));
  };
  // `title` is the label that was shown before the change, so the record tells whether the press
  // was meant to show or to hide.
  const toggle = (title: string) => {
    const screen = getText('resumeinvt');
    handleRecordUserInteractionForDropdownItem(screen, title, feature.inventory);
    setShowsProducts(!showsProducts);
  };

  // `getRequestTime` is called twice with `REQ_APPROVED`, once for the date and once for the time,
  // and the results are joined with a bar, so the second part reads like 09:30 AM. Spreading an
  // empty array leaves the status line out of `lines` altogether while the request is still
  // running. Once `resumed` has a text, the ring gets a null start instead of the approval time.
  return (
    <ScreenContainerHOC flexValue={0.15}>
      <InventorySheetHeader
        title={getText('resumeinvt')}
        subtitle={`${getText('requestId')} ${requestID}`}
      />
      <ScrollView style={styles.scroll} contentContainerStyle={styles.content}>
        <Answer request={details} emptyText={getText('noInvDetailsFound')}>
          {(found) => (
            <>
              <RequestCard
                header={<StopOLORequestHeader requestId={found.requestId} />}
                lines={[
                  {
                    icon: storeVector,
                    look: 'strong',
                    text: getStoreText(found),
                  },
                  {
                    icon: clock,
                    text: [OLO_CALENDER_DATE_FORMAT, 'hh:mm A']
                      .map((format) => getRequestTime(format, AppConstants.REQ_APPROVED, found))
                      .join(' | '),
                  },
                  ...(resumed ? [{ icon: clock, text: resumed }] : []),
                ]}
              />
              {getItems(found).map((item) => (
                <Card key={item.itemId} testID="itemToResume" style={styles.item}>
                  <View style={styles.row}>
                    <View style={styles.facts}>
                      <Detail
                        icon={layer}
                        label={getText('itemDuration')}
                        value={`${formatInventoryItemName(item.name ?? '')} | ${getDurationText(getDuration(item))}`}
                      />
                      <Detail icon={file} label={getText('reasons')} value={item.reason} />
                    </View>
                    <LabelledValue small label={getText('currentStatus')} style={styles.status}>
                      <OffTimeRing time={item} start={resumed ? null : found.approvalTimeStamp} />
                    </LabelledValue>
                  </View>
                  <OffProducts
                    products={item.products ?? []}
                    isOpen={showsProducts}
                    onToggle={toggle}
                  />
                </Card>
              ))}
            </>
          )}
        </Answer>
      </ScrollView>
      <InventorySheetButtons
        onBack={navigateBack}
        nextText={getText('Confirm')}
        onNext={confirm}
        isDisable={!request || isOver(request)}
        loading={isSending}
      />
    </ScreenContainerHOC>
  );
};

/**
 * `facts` has `flex: 1` and so takes the width that the status column leaves, which gives long
 * reasons room to wrap beside the ring.
 */
const styles = StyleSheet.create({
  // Keeps the height of the sheet when sections open.
  scroll: { flexBasis: 0, flexGrow: 1, backgroundColor: colors.lightWhite },
  content: { flexGrow: 1, gap: 12, padding: 16, paddingTop: 0 },
  item: { gap: 12 },
  row: { flexDirection: 'row', gap: 12 },
  facts: { flex: 1, gap: 12 },
  status: { alignItems: 'center', gap: 8 },
});
