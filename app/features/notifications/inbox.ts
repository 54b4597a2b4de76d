import { findPush, type InboxTarget, tellMissing } from './push';
import type { SystemNotification } from './state';

/** What the servers send notifications about, whether or not this version has the feature. */
const TARGETS: readonly string[] = [
  'audit_mystery',
  'olo',
  'inventory',
  'rainmode',
  'storebeat',
] satisfies InboxTarget[];

const getRedirection = ({ redirection }: SystemNotification) =>
  redirection?.redirectionParameters ?? {};

export const getTarget = (notification: SystemNotification) =>
  String(getRedirection(notification).redirectionTarget ?? '').toLowerCase();

/** Opens what a notification is about; gives whether it counts as read by that. */
export const openTarget = (notification: SystemNotification) => {
  const target = getTarget(notification);
  (findPush('byTarget', target) ?? tellMissing)(getRedirection(notification));
  return TARGETS.includes(target);
};
