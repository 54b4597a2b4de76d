import { recordClick } from '@/core/analytics';
import { navigateBack } from '@/core/navigation';
import { getText } from '@/core/texts';

/** Records the click, too. */
export const goBack = () => {
  recordClick(getText('Back'));
  navigateBack();
};
