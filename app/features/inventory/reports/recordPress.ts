import { feature, handleRecordUserInteractionForButtonClick } from '@/core/analytics';
import { getText, type TextKey } from '@/core/texts';

/** Of a button that does something about a request. */
export const recordPress = (text: TextKey) =>
  handleRecordUserInteractionForButtonClick(
    getText('InventoryReports'),
    getText(text),
    feature.inventory,
  );
