import { showNoConnection } from '@/components/messages/showNoConnection';
import { ShowToastMessage } from '@/components/messages/toast';
import { getStore } from '@/core/store';
import { getText } from '@/core/texts';
import type { Requested } from '@/state/useRequest';
import { isLost, type Offer, type RecipientChoice } from './choice';

type LookUp = Pick<Requested<unknown>, 'answeredAt' | 'isLoading' | 'reload'>;

/** Whether a form reaches exactly the recipients that it shows. If not, tells people why. */
export const checkRecipients = (
  recipients: RecipientChoice,
  /** Requests that must have succeeded to know who gets something without named people. */
  lookUps: readonly LookUp[],
  offer: Offer,
) => {
  if (recipients.people.length) return true;
  const missing = lookUps.filter(({ answeredAt }) => answeredAt === undefined);
  for (const { isLoading, reload } of missing) if (!isLoading) reload();
  const { isConnected } = getStore().getState().connectivityReducer;
  if (missing.length && !isConnected) showNoConnection();
  else if (missing.length) ShowToastMessage(getText('recipientsUnknown'));
  else if (isLost(recipients, offer)) ShowToastMessage(getText('recipientsLost'));
  else return true;
  return false;
};
