import { getText } from '@/core/texts';
import type { Access } from '@/state/employee';

/** Who approves a request, as far as it is known; a dash where nobody has to. */
export const showApprover = ({ isLoading, hasFailed }: Access, name: string | undefined) => {
  if (isLoading) return getText('loading');
  return hasFailed ? getText('unableToFetch') : name || ' - ';
};

/** What the button of a request does: without its approver it can't be sent, only looked up again. */
export const toSubmit = ({ hasFailed, look }: Access, send: () => void) =>
  hasFailed
    ? { nextText: getText('Retry'), onNext: look }
    : { nextText: getText('Submit'), onNext: send };
