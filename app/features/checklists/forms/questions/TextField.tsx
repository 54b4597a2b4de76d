import { AppConstants } from '@/core/constants';
import { isMandatory } from '../../validation';
import { toText } from '../../values';
import { ChecklistTextInput } from './ChecklistTextInput';
import type { FieldProps } from './props';

/** A text answer. */
export const TextField = ({
  testID = 'textInput',
  item,
  answer,
  isFromReport,
  showError,
  isAuditType,
}: FieldProps & { testID?: string }) => {
  const text = toText(item.inputValue);
  return (
    <ChecklistTextInput
      testID={testID}
      label={toText(item.label)}
      placeholder={toText(item.placeholder)}
      inputValue={text}
      inputType={toText(item.inputType)}
      multiline={item.identifier === AppConstants.DESCRIPTION_BOX}
      isMandatory={isMandatory(item)}
      isFromReport={isFromReport}
      showError={showError}
      isAuditType={isAuditType}
      inputScore={item.inputScore}
      scoring={item.scoring}
      // Blur reports the text again, which is no change.
      onPress={(inputValue) => inputValue !== text && answer({ inputValue })}
    />
  );
};
