import { CountdownTimer } from '@/components/charts/CountdownTimer';
import { wp } from '@/core/utils';
import { getSecond } from '@/core/utils/dates';
import type { Timed } from '../entries';

interface Props {
  time: Timed;
  /** The start in seconds. If unset, the ring shows the duration. */
  start?: number | null;
}

/** The remaining time, or the duration, of something that is off. */
export const OffTimeRing = ({ time, start }: Props) => (
  <CountdownTimer
    ContainerSize={Math.max(wp(20), 84)}
    StrokeWidth={5}
    seconds={getSecond(time.duration ?? 0)}
    dateTime={(start ?? 0) * 1000}
    isInventory={!start}
    isDurationEOD={time.eodFlag}
    isDurationOTR={time.otrFlag}
  />
);
