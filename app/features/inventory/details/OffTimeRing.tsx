import { CountdownTimer } from '@/components/charts/CountdownTimer';
import { wp } from '@/core/utils';
import { getSecond } from '@/core/utils/dates';
import type { Timed } from '../entries';

interface Props {
  time: Timed;
  /** When it began, in seconds; without it the ring tells how long it will be. */
  start?: number | null;
}

/** How long something stays off, or what is left of that. */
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
