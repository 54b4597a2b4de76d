import { Pill } from '@/components/Pill';
import { getStatus } from '../people';
import type { Task } from '../records';

interface Props {
  requestData: Task;
  /** True for the recipient, false for the creator. */
  isFromHome: boolean;
}

/** The status of a task. */
export const StatusBadge = ({ requestData, isFromHome }: Props) => (
  <Pill testID="taskStatus" {...getStatus(requestData, isFromHome)} />
);
