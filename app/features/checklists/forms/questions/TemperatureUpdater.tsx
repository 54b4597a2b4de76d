import { useState } from 'react';
import { AppConstants } from '@/core/constants';
import { Stepper, type StepperProps } from './Stepper';
import { TemperatureNewModal } from './TemperatureNewModal';

const STEP = AppConstants.CHECKLIST_FILL_MIN_TEMPERATURE_TO_ADD;

interface Props extends Omit<StepperProps, 'onStep' | 'onPress'> {
  min: number;
  max: number;
  /** Read-only. */
  isFixed: boolean;
  /** Receives a string from the buttons and a number from the wheel. */
  onChange: (value: string | number) => void;
}

/** A temperature with buttons for 0.1 degrees. A tap opens a wheel. */
export const TemperatureUpdater = ({ min, max, isFixed, onChange, ...stepper }: Props) => {
  const [isWheelShown, showWheel] = useState(false);
  const value = Number(stepper.value);
  return (
    <>
      <Stepper
        {...stepper}
        onStep={(direction) => onChange((value + direction * STEP).toFixed(1))}
        onPress={isFixed ? undefined : () => showWheel(true)}
      />
      {isWheelShown ? (
        <TemperatureNewModal
          value={value}
          min={min}
          max={max}
          onClose={() => showWheel(false)}
          // The number 0 would count as no answer.
          onChange={(reading) => onChange(reading || '0.0')}
        />
      ) : null}
    </>
  );
};
