import { recordClick } from '@/core/analytics';
import { navigateBack } from '@/core/navigation';
import { getText } from '@/core/texts';

/** Leaves a sheet of a new ticket. */
export const goBack = () => {
  recordClick(getText('Back'));
  navigateBack();
};
