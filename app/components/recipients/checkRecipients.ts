import { ShowToastMessage } from '@/components/messages/toast';
import { getText } from '@/core/texts';
import type { Requested } from '@/state/useRequest';
import { isLost, type RecipientChoice } from './choice';
import type { Region } from './records';

type LookUp = Pick<Requested<unknown>, 'answeredAt' | 'isLoading' | 'reload'>;

/**
 * False, and a word to whoever wants to send a form, unless it reaches those whom it names: nobody
 * else, and all of them.
 */
export const checkRecipients = (
  recipients: RecipientChoice,
  /** What tells who gets something that names nobody. */
  lookUps: readonly LookUp[],
  regions: Region[],
) => {
  if (recipients.people.length) return true;
  const missing = lookUps.filter(({ answeredAt }) => answeredAt === undefined);
  for (const { isLoading, reload } of missing) if (!isLoading) reload();
  if (missing.length) ShowToastMessage(getText('recipientsUnknown'));
  else if (isLost(recipients, regions)) ShowToastMessage(getText('recipientsLost'));
  else return true;
  return false;
};
