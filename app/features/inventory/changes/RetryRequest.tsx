/*
 * Shows a failed request for review and repeats it with one button. The stored request is loaded
 * with its products, and its items are mapped to entries for the review card. Those entries serve
 * only the display: the action gets the stored request itself, so nothing drawn here changes what
 * is retried.
 */
import { ScrollView, StyleSheet, View } from 'react-native';
import { CButton } from '@/components/buttons/CButton';
import { Answer } from '@/components/lists/Answer';
import { useSubmit } from '@/components/requests/useSubmit';
import { ScreenContainerHOC } from '@/components/sheets/ScreenContainerHOC';
import { feature, handleRecordUserInteractionForButtonClick } from '@/core/analytics';
import { useParams } from '@/core/navigation';
import { getText } from '@/core/texts';
import { colors, readable } from '@/core/theme';
import { getConfirmObjectForInventory } from '../confirmations';
import { useStoredRequest } from '../details/useStoredRequest';
import { fromRequestedItem, getDefaultChannelName } from '../entries';
import { InventorySheetHeader } from '../InventorySheetHeader';
import { ReviewCard } from '../newRequest/ReviewCard';
import type { StoredItem, StoredRequest } from '../records';
import { getItems } from '../rules';
import { inventoryRetryAction } from '../state';

/**
 * The spread comes first, so the channel worked out from the item's own statuses replaces any that
 * `fromRequestedItem` may set.
 */
const toEntry = (item: StoredItem, index: number) => ({
  ...fromRequestedItem(item, index),
  selectedChannel: getDefaultChannelName(item.inventoryAllChannelStatuses, 'All'),
});

/** Repeats a failed request without changes. */
export const RetryRequest = () => {
  const { requestID = 0, selectedTab = '' } = useParams('RetryRequest');
  const found = useStoredRequest(requestID, selectedTab, { needsProducts: true });
  const [submit, isSending] = useSubmit(true);

  // Gets the request from `Answer`, so it needs no check for a missing one, unlike handlers of
  // buttons that are drawn outside it.
  const retry = (request: StoredRequest) => {
    handleRecordUserInteractionForButtonClick(
      getText('RetryFailedRequest'),
      getText('Retry'),
      feature.inventory,
    );
    // The confirmation is prepared before sending, and its description depends on whether the
    // request is an extension.
    submit(inventoryRetryAction(getConfirmObjectForInventory(request), request));
  };

  // The foot is inside `Answer`, so the button exists only once a request is there. A missing or
  // false `retryFlag` disables it.
  return (
    <ScreenContainerHOC flexValue={0.2}>
      <InventorySheetHeader
        testID="headerBackPressID"
        title={getText('RetryFailedRequest')}
        storeId={found.data?.storeId}
      />
      <Answer request={found} emptyText={getText('noInvDetailsFound')}>
        {(request) => (
          <>
            <ScrollView style={styles.scroll} contentContainerStyle={styles.content}>
              <ReviewCard
                approver={request.approverName}
                entries={getItems(request).map(toEntry)}
                channelColor={readable(colors.redText)}
              />
            </ScrollView>
            <View style={styles.foot}>
              <CButton
                testID="retryFooterID"
                buttonText={getText('Retry')}
                isDisable={!request.retryFlag}
                loading={isSending}
                onButtonClick={() => retry(request)}
              />
            </View>
          </>
        )}
      </Answer>
    </ScreenContainerHOC>
  );
};

const styles = StyleSheet.create({
  scroll: { flexBasis: 0, flexGrow: 1, backgroundColor: colors.lightWhite },
  content: { padding: 16 },
  foot: { paddingTop: 12, paddingBottom: 20, paddingHorizontal: 20 },
});
