/*
 * Lets the user correct a rejected request and sends the ticked items as a new turn-off request.
 * The stored request is loaded with its products and turned into entries, which `useTicks`
 * combines with a draft. The cards get the name of the same draft. Sending stays disabled until
 * there is a ticked entry and every ticked one passes `canGo`.
 */
import { ScrollView, StyleSheet } from 'react-native';
import { Answer } from '@/components/lists/Answer';
import { toSubmit } from '@/components/requests/access';
import { useSubmit } from '@/components/requests/useSubmit';
import { ScreenContainerHOC } from '@/components/sheets/ScreenContainerHOC';
import { navigateBack, useParams } from '@/core/navigation';
import { getText } from '@/core/texts';
import { colors } from '@/core/theme';
import { useAccess } from '@/state/employee';
import { confirmTurnOff } from '../confirmations';
import { useStoredRequest } from '../details/useStoredRequest';
import {
  fromRequestedItems,
  getReason,
  getSummary,
  hasProducts,
  type RequestEntry,
} from '../entries';
import { InventorySheetButtons } from '../InventorySheetButtons';
import { InventorySheetHeader } from '../InventorySheetHeader';
import { InventoryItemCard } from '../newRequest/InventoryItemCard';
import { useItemChoices } from '../newRequest/useItemChoices';
import { createOffInventoryData } from '../orders';
import type { TurnOffReply } from '../records';
import { getItems } from '../rules';
import { createNewInventoryTurnOffRequest } from '../state';
import { useTicks } from './useTicks';

/** Unlike in a new request, "Others" needs no text. */
const canGo = (entry: RequestEntry) => hasProducts(entry) && getReason(entry) !== '';

/** Changes a rejected request and sends it again. */
export const ReSubmitRequest = () => {
  const { requestID = 0, selectedTab = '' } = useParams('ReSubmitRequest');
  const found = useStoredRequest(requestID, selectedTab, { needsProducts: true });
  useItemChoices();
  // Empty until the request has loaded. The ticks are then set after the first drawing that has
  // entries.
  const items = found.data ? getItems(found.data) : [];
  const form = `inventory resubmission ${requestID}`;
  const entries = fromRequestedItems(items);
  // The entries are passed twice because all of them start ticked, so the user unticks what should
  // not be sent again.
  const { rows, ticked, toggle, id, isSending } = useTicks(form, entries, entries);
  const access = useAccess('inventoryAccessLevel');
  const [submit] = useSubmit(true);
  // Falls back to `locationCode` for a request that was stored without a `storeId`.
  const storeId = found.data?.storeId ?? found.data?.locationCode;

  const send = () => {
    // Takes `ticked` instead of `entries`, so unticked items are left out and the values come from
    // the draft.
    const data = createOffInventoryData(storeId ?? '', ticked);
    // The confirmation is a function here, because `confirmTurnOff` takes the request id and store
    // from the reply, which exists only after sending.
    submit(createNewInventoryTurnOffRequest(data, id), (reply: TurnOffReply) =>
      confirmTurnOff(reply, ticked, data.approverEmployeeCode),
    );
  };

  // The check for an empty list is needed because `every` is true for one: with no ticks,
  // `ticked.every(canGo)` alone would leave the button enabled.
  return (
    <ScreenContainerHOC flexValue={0.19}>
      <InventorySheetHeader title={getText('ResubmitTurnOffRequest')} storeId={storeId} />
      <ScrollView
        testID="flatListID"
        style={styles.scroll}
        contentContainerStyle={styles.content}
        keyboardShouldPersistTaps="handled"
      >
        <Answer request={found} emptyText={getText('noInvDetailsFound')}>
          {() => (
            <>
              {rows.map(({ entry, isTicked }) => (
                <InventoryItemCard
                  key={entry.positionId}
                  form={form}
                  entry={entry}
                  isCheck={isTicked}
                  subTitle={getSummary(entry.category, entry.duration, getReason(entry))}
                  storeId={storeId}
                  onCheckPress={toggle}
                />
              ))}
            </>
          )}
        </Answer>
      </ScrollView>
      <InventorySheetButtons
        onBack={navigateBack}
        {...toSubmit(access, send)}
        isDisable={ticked.length === 0 || !ticked.every(canGo)}
        loading={isSending || access.isLoading}
      />
    </ScreenContainerHOC>
  );
};

const styles = StyleSheet.create({
  scroll: { flexBasis: 0, flexGrow: 1, backgroundColor: colors.lightWhite },
  content: { flexGrow: 1, paddingHorizontal: 20, paddingBottom: 20 },
});
