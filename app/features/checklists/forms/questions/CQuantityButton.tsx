import { useState } from 'react';
import { AppConstants } from '@/core/constants';
import { getLimits, toText } from '../../values';
import { type FieldProps, isMissed } from './props';
import { QuestionFrame } from './QuestionFrame';
import { Stepper } from './Stepper';
import { TemperatureNewModal } from './TemperatureNewModal';

const { INCREMENTAL_TEXTBOX, CHECKLIST_FILL_MIN_TEMPERATURE_TO_ADD: STEP } = AppConstants;

/** A number with buttons. Temperatures have steps of 0.1, and a tap opens a wheel. */
export const CQuantityButton = (field: FieldProps) => {
  const { item, answer, isFromReport, isAuditType } = field;
  const [isWheelShown, showWheel] = useState(false);
  const isTemperature = item.identifier === INCREMENTAL_TEXTBOX;
  const value = Number(item.inputValue);
  const { min, max } = getLimits(item);
  const label = toText(isTemperature ? item.placeholder : item.label);
  const step = (direction: number) =>
    isTemperature ? (value + direction * STEP).toFixed(1) : value + direction;
  return (
    <QuestionFrame
      testID="validNumber.input"
      item={item}
      label={label}
      hasScore={isAuditType}
      // For mandatory questions 0 counts as no answer.
      isMissing={isMissed(field, value < min || item.inputValue === 0)}
      beside={
        <Stepper
          label={label}
          value={String(item.inputValue)}
          canStep={(direction) => !isFromReport && (direction > 0 ? value < max : value > min)}
          onStep={(direction) => answer({ inputValue: step(direction) })}
          onPress={isTemperature && !isFromReport ? () => showWheel(true) : undefined}
        />
      }
    >
      {isWheelShown ? (
        <TemperatureNewModal
          value={value}
          min={min}
          max={max}
          onClose={() => showWheel(false)}
          // The number 0 would count as no answer.
          onChange={(reading) => answer({ inputValue: reading || '0.0' })}
        />
      ) : null}
    </QuestionFrame>
  );
};
