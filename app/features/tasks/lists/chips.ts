/*
 * Describes the open, critical and closed filters, each as criteria for a list request plus a
 * reader for its number in `TaskCount`. A reader gives undefined when no counts are passed, which
 * callers can tell apart from a count of zero.
 */
import { done, unread } from '@/core/constants/shared';
import { getText } from '@/core/texts';
import type { TaskCount } from '../records';
import type { TaskFilter } from '../state';

interface StatusChip extends Pick<TaskFilter, 'taskStatus' | 'isCritical'> {
  id: number;
  label: string;
  countOf: (count?: TaskCount) => number | undefined;
}

export const OPEN: StatusChip = {
  id: 0,
  label: getText('open'),
  taskStatus: unread,
  isCritical: '',
  countOf: (count) => count?.open,
};
export const CLOSED: StatusChip = {
  id: 2,
  label: getText('closed'),
  taskStatus: done,
  isCritical: '',
  countOf: (count) => count?.closed,
};
/** The filters of the task lists. */
export const STATUS_CHIPS: readonly StatusChip[] = [
  OPEN,
  {
    id: 1,
    label: getText('critical'),
    taskStatus: '',
    isCritical: true,
    countOf: (count) => count?.critical,
  },
  CLOSED,
];
