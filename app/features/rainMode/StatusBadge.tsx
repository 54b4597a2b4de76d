import { Pill } from '@/components/Pill';
import { colors } from '@/core/theme';
import type { GeneralStatus } from './records';
import { getStatusStyle } from './texts';

/** The status of a request. */
export const StatusBadge = ({ status }: { status?: GeneralStatus | null }) => {
  if (!status) return null;
  const { color = colors.inProcessingTextColor, backgroundColor } = getStatusStyle(status, true);
  const text = status.charAt(0) + status.slice(1).toLowerCase();
  return <Pill testID="requestStatus" text={text} color={color} background={backgroundColor} />;
};
