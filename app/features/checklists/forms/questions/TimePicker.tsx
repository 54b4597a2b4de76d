import dayjs from 'dayjs';
import { useState } from 'react';
import { CText } from '@/components/CText';
import { Wheel } from '@/components/dates/Wheel';
import { WheelPanel } from '@/components/dates/WheelPanel';
import { SheetModal } from '@/components/sheets/Sheet';
import { getText } from '@/core/texts';

interface Props {
  onClose: () => void;
  /** Gets a time such as "9:05 AM". */
  onChange: (time: string) => void;
}

const HALVES = ['AM', 'PM'];
const writeHour = (hour: number) => hour || 12;
const writeMinute = (minute: number) => String(minute).padStart(2, '0');

const Times = ({ onClose, onChange }: Props) => {
  const [now] = useState(() => dayjs());
  const [hour, setHour] = useState(now.hour() % 12);
  const [minute, setMinute] = useState(now.minute());
  const [half, setHalf] = useState(Math.floor(now.hour() / 12));
  return (
    <WheelPanel
      title={getText('SelectTime')}
      confirmText={getText('Apply')}
      onClose={onClose}
      onConfirm={() => onChange(`${writeHour(hour)}:${writeMinute(minute)} ${HALVES[half]}`)}
    >
      <Wheel label="hours" last={11} getText={writeHour} value={hour} onChange={setHour} />
      <CText look="heading" textMessage=":" />
      <Wheel label="mins" last={59} getText={writeMinute} value={minute} onChange={setMinute} />
      <Wheel
        label={HALVES.join(' / ')}
        last={1}
        getText={(row) => HALVES[row]}
        value={half}
        onChange={setHalf}
      />
    </WheelPanel>
  );
};

/** A time of day, from now on. */
export const TimePicker = (props: Props) => (
  <SheetModal visible flexValue={1} onClose={props.onClose}>
    <Times {...props} />
  </SheetModal>
);
