import { recordClick } from '@/core/analytics';
import { navigateBack } from '@/core/navigation';
import { getText } from '@/core/texts';

/** Closes a sheet of the ticket form. */
export const goBack = () => {
  recordClick(getText('Back'));
  navigateBack();
};
