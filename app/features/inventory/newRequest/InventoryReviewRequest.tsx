import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { showApprover, toSubmit } from '@/components/requests/access';
import { useSubmit } from '@/components/requests/useSubmit';
import { ScreenContainerHOC } from '@/components/sheets/ScreenContainerHOC';
import { useFormStore } from '@/components/stores/useFormStore';
import { navigateBack, useParams } from '@/core/navigation';
import { getText } from '@/core/texts';
import { colors } from '@/core/theme';
import { useAccess } from '@/state/employee';
import { useFields } from '@/state/hooks';
import { confirmTurnOff } from '../confirmations';
import type { RequestEntry } from '../entries';
import { InventorySheetButtons } from '../InventorySheetButtons';
import { InventorySheetHeader } from '../InventorySheetHeader';
import { createOffInventoryData, getApprover } from '../orders';
import type { TurnOffReply } from '../records';
import { useRequestForm } from '../requestForm';
import { createNewInventoryTurnOffRequest } from '../state';
import { ReviewCard } from './ReviewCard';

/** Shows a request before it is sent. */
export const InventoryReviewRequest = () => {
  const { form = '', ...params } = useParams('InventoryReviewRequest');
  const storeId = useFormStore(params.storeId);
  // Redraws when these arrive, because the approver depends on them.
  useFields('homeState', 'inventoryAccessLevel');
  const access = useAccess('inventoryAccessLevel');
  const { entries, id, isSending } = useRequestForm(form);
  const [sent, setSent] = useState<RequestEntry[]>();
  const [submit] = useSubmit();

  const shown = sent ?? entries;

  const send = () => {
    const data = createOffInventoryData(storeId, entries);
    submit(createNewInventoryTurnOffRequest(data, id), (reply: TurnOffReply) => {
      setSent(entries);
      return confirmTurnOff(reply, entries, data.approverEmployeeCode);
    });
  };

  return (
    <ScreenContainerHOC flexValue={shown.length > 2 ? 0.2 : 0.4}>
      <View style={styles.sheet}>
        <InventorySheetHeader title={getText('ReviewReq')} storeId={storeId} />
        <ScrollView style={styles.scroll} contentContainerStyle={styles.content}>
          <ReviewCard approver={showApprover(access, getApprover(shown)?.name)} entries={shown} />
        </ScrollView>
        <InventorySheetButtons
          backText={getText('Edit')}
          onBack={navigateBack}
          {...toSubmit(access, send)}
          loading={isSending || access.isLoading}
          isDisable={sent !== undefined || entries.length === 0}
        />
      </View>
    </ScreenContainerHOC>
  );
};

const styles = StyleSheet.create({
  sheet: { flex: 1, backgroundColor: colors.lightWhite },
  scroll: { flex: 1 },
  content: { paddingHorizontal: 20, paddingBottom: 10 },
});
