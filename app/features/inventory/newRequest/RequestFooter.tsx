/*
 * Shows the button that leads on to the review, and nothing while no entry is ticked. The review
 * gets just the names of the form and the store, not the entries.
 */
import { View } from 'react-native';
import { NAVIGATION, navigate } from '@/core/navigation';
import { getText } from '@/core/texts';
import { isComplete, type RequestEntry } from '../entries';
import { InventorySheetButtons } from '../InventorySheetButtons';
import { useRequestForm } from '../requestForm';

interface Props {
  form: string;
  storeId: string;
  entries: RequestEntry[];
}

/** Opens the review. Disabled until all ticked items are complete. */
export const RequestFooter = ({ form, storeId, entries }: Props) => {
  // Also disables the button while this form is being sent.
  const { isSending } = useRequestForm(form);
  // The length is checked first, since "every" is true for an empty list.
  return entries.length > 0 ? (
    <View testID="buttomWrap">
      <InventorySheetButtons
        testID="navigateToNext"
        nextText={getText('Proceed')}
        onNext={() => navigate(NAVIGATION.INVENTORY_REVIEW_REQUEST, { form, storeId })}
        isDisable={isSending || !entries.every(isComplete)}
      />
    </View>
  ) : null;
};
