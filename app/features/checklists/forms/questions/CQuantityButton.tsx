import { getLimits, toText } from '../../values';
import { type FieldProps, isMissed } from './props';
import { QuestionFrame } from './QuestionFrame';
import { Stepper } from './Stepper';
import { TemperatureUpdater } from './TemperatureUpdater';

interface Props extends FieldProps {
  /** Uses steps of 0.1, such as for temperatures. */
  isIncrementalTextbox?: boolean;
}

/** A number with buttons. */
export const CQuantityButton = ({ isIncrementalTextbox = false, ...field }: Props) => {
  const { item, answer, isFromReport, isAuditType } = field;
  const value = Number(item.inputValue);
  const { min, max } = getLimits(item);
  const label = toText(isIncrementalTextbox ? item.placeholder : item.label);
  const stepper = {
    label,
    value: String(item.inputValue),
    canStep: (direction: number) => !isFromReport && (direction > 0 ? value < max : value > min),
  };
  return (
    <QuestionFrame
      testID="validNumber.input"
      item={item}
      label={label}
      hasScore={isAuditType}
      // For mandatory questions 0 counts as no answer.
      isMissing={isMissed(field, value < min || item.inputValue === 0)}
      beside={
        isIncrementalTextbox ? (
          <TemperatureUpdater
            {...stepper}
            min={min}
            max={max}
            isFixed={isFromReport}
            onChange={(inputValue) => answer({ inputValue })}
          />
        ) : (
          <Stepper {...stepper} onStep={(direction) => answer({ inputValue: value + direction })} />
        )
      }
    />
  );
};

export const IncrementalTextbox = (field: FieldProps) => (
  <CQuantityButton {...field} isIncrementalTextbox />
);
