import { Pill } from '@/components/Pill';
import { getStatus } from '../people';
import type { Task } from '../records';

interface Props {
  requestData: Task;
  /** Seen by whom it was assigned to. */
  isFromHome: boolean;
}

/** How far a task is done. */
export const StatusBadge = ({ requestData, isFromHome }: Props) => (
  <Pill testID="taskStatus" {...getStatus(requestData, isFromHome)} />
);
