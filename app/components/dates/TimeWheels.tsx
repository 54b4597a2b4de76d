import dayjs, { type Dayjs } from 'dayjs';
import { useState } from 'react';
import { CText } from '@/components/CText';
import { getText } from '@/core/texts';
import { parseDate } from '@/core/utils/dates';
import { Wheel } from './Wheel';
import { WheelPanel } from './WheelPanel';

interface Props {
  title?: string;
  /** The initial time, such as "9:05 AM"; the current time if unset. */
  start?: string;
  /** Disallows times before the one at which the wheels have opened. */
  isFromNow?: boolean;
  onClose: () => void;
  /** Receives a time such as "9:05 AM". */
  onChange: (time: string) => void;
}

const HALVES = ['AM', 'PM'];
const HALF = 12 * 60;
const getMinutes = (time: Dayjs) => time.hour() * 60 + time.minute();
const getNow = () => getMinutes(dayjs());

const readTime = (text = '') => {
  const time = parseDate(text, 'h:mm A');
  return time.isValid() ? getMinutes(time) : getNow();
};
const writeHour = (hour: number) => hour || 12;
const writeMinute = (minute: number) => String(minute).padStart(2, '0');

export const TimeWheels = ({
  title = getText('SelectTime'),
  start,
  isFromNow = false,
  onClose,
  onChange,
}: Props) => {
  const [earliest] = useState(() => (isFromNow ? getNow() : 0));
  const allowed = (wanted: number) => Math.max(wanted, earliest);
  const [time, setTime] = useState(() => allowed(readTime(start)));
  const half = Math.floor(time / HALF);
  const hour = Math.floor((time % HALF) / 60);
  const minute = time % 60;

  // Corrected once the wheels have stopped, to not interfere with the finger.
  const correct = () => setTime(allowed);
  const confirm = () => {
    const [hours, minutes] = [Math.floor(allowed(time) / 60), allowed(time) % 60];
    onChange(`${writeHour(hours % 12)}:${writeMinute(minutes)} ${HALVES[Math.floor(hours / 12)]}`);
  };

  return (
    <WheelPanel
      testID="applyButton"
      title={title}
      confirmText={getText('Apply')}
      onClose={onClose}
      onConfirm={confirm}
    >
      <Wheel
        label="hours"
        last={11}
        getText={writeHour}
        value={hour}
        onChange={(hour) => setTime((held) => held + (hour - Math.floor((held % HALF) / 60)) * 60)}
        onRest={correct}
      />
      <CText look="heading" textMessage=":" />
      <Wheel
        label="mins"
        last={59}
        getText={writeMinute}
        value={minute}
        onChange={(minute) => setTime((held) => held - (held % 60) + minute)}
        onRest={correct}
      />
      <Wheel
        label={HALVES.join(' / ')}
        last={1}
        getText={(row) => HALVES[row]}
        value={half}
        onChange={(half) => setTime((held) => (held % HALF) + half * HALF)}
        onRest={correct}
      />
    </WheelPanel>
  );
};
