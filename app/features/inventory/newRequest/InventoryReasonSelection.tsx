import { ChoiceList } from '@/components/inputs/ChoiceList';
import { Nothing } from '@/components/lists/Answer';
import { ScreenContainerHOC } from '@/components/sheets/ScreenContainerHOC';
import { feature, handleRecordUserInteractionForDropdownItem } from '@/core/analytics';
import { AppConstants } from '@/core/constants';
import { navigateBack, useParams } from '@/core/navigation';
import { getText } from '@/core/texts';
import { useChoices } from '@/state/useChoices';
import { chooseReason, getShownReason } from '../entries';
import { InventorySheetHeader } from '../InventorySheetHeader';
import { useRequestEntry } from '../requestForm';
import { fetchInvReasonsAction } from '../state';

const isSame = (one: string, other: string) => one.toLowerCase() === other.toLowerCase();

/** Selects a reason, or lets people type one. */
export const InventoryReasonSelection = () => {
  const { form = '', id = '', storeId } = useParams('InventoryReasonSelection');
  const [entry, change] = useRequestEntry(form, id);
  const reasons = useChoices('inventoryOffState', 'reasonList', fetchInvReasonsAction);
  const listed = reasons.data;
  const chosen = entry ? getShownReason(entry, listed) : '';

  const choose = (reason: string) => {
    handleRecordUserInteractionForDropdownItem(getText('SelectReason'), reason, feature.inventory);
    // Tapping "Others" again keeps the typed text.
    if (reason !== chosen) change((latest) => chooseReason(latest, reason));
    navigateBack();
  };

  return (
    <ScreenContainerHOC flexValue={0.4}>
      <InventorySheetHeader title={getText('SelectReason')} storeId={storeId} />
      {listed.length === 0 ? (
        <Nothing request={reasons} />
      ) : (
        <ChoiceList
          entries={[
            ...listed.flatMap(({ reason }) => reason ?? []),
            AppConstants.CUSTOM_REASON_TYPE,
          ]}
          getLabel={(reason) => reason}
          isChosen={(reason) => isSame(reason, chosen)}
          onChoose={choose}
        />
      )}
    </ScreenContainerHOC>
  );
};
