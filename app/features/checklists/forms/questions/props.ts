import type { ComponentType } from 'react';
import type { Answer } from '../../filling';
import type { Question } from '../../records';
import { isMandatory } from '../../validation';

/** The props of all question fields. */
export interface QuestionProps {
  item: Question;
  /** Unset in reports. */
  answer?: Answer;
  /** Shows a submitted answer. */
  isFromReport?: boolean;
  /** Shows an error if the answer is missing. */
  showError?: boolean;
  /** Shows the scores. */
  isAuditType?: boolean;
}

export interface FieldProps extends Required<QuestionProps> {
  /** Renders nested questions. */
  Nested: ComponentType<QuestionProps & { isInsideRendering: true }>;
}

export const isMissed = ({ item, showError, isFromReport }: FieldProps, isEmpty: boolean) =>
  showError && !isFromReport && isMandatory(item) && isEmpty;
