import { isEmpty } from '@/core/utils';
import { isMandatory } from '../../validation';
import { Details } from './Details';
import type { FieldProps } from './props';
import { QuestionFrame } from './QuestionFrame';

/** A heading with nested questions. */
export const SectionHeader = (field: FieldProps) => {
  const { item } = field;
  return (
    <QuestionFrame item={item}>
      <Details
        field={field}
        list="details"
        showError={!isMandatory(item) || isEmpty(item.inputValue)}
      />
    </QuestionFrame>
  );
};
