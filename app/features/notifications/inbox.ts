import { findPush, type InboxTarget, tellMissing } from './push';
import type { SystemNotification } from './state';

/** All targets that servers send, including those of features that this version lacks. */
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

/** Opens the target of a notification. Returns whether it counts as read. */
export const openTarget = (notification: SystemNotification) => {
  const target = getTarget(notification);
  (findPush('byTarget', target) ?? tellMissing)(getRedirection(notification));
  return TARGETS.includes(target);
};
