import { useState } from 'react';
import { CText } from '@/components/CText';
import { Wheel } from '@/components/dates/Wheel';
import { WheelPanel } from '@/components/dates/WheelPanel';
import { SheetModal } from '@/components/sheets/Sheet';
import { getText } from '@/core/texts';

interface Props {
  value: number;
  min: number;
  /** If there is no upper limit, only the current value can be selected. */
  max: number;
  onClose: () => void;
  onChange: (value: number) => void;
}

const STEP = 0.1;

/** Selects a temperature with a wheel, in steps of 0.1. */
export const TemperatureNewModal = ({ value, min, max, onClose, onChange }: Props) => {
  const isLimited = Number.isFinite(max);
  const first = isLimited ? min : value;
  const last = isLimited ? Math.round(Math.abs(max - min) / STEP) : 0;
  const step = max < min ? -STEP : STEP;
  const read = (row: number) => (first + row * step).toFixed(1);

  const [row, setRow] = useState(() =>
    Math.min(last, Math.max(0, Math.round((value - first) / step))),
  );
  const confirm = () => {
    onChange(Number(read(row)));
    onClose();
  };

  return (
    <SheetModal visible flexValue={1} onClose={onClose}>
      <WheelPanel
        title={getText('updateTemp')}
        confirmText={getText('Confirm')}
        onClose={onClose}
        onConfirm={confirm}
      >
        <Wheel label="temp" last={last} getText={read} value={row} onChange={setRow} />
        <CText look="heading" textMessage="temp" />
      </WheelPanel>
    </SheetModal>
  );
};
