import type { ComponentType } from 'react';
import type { Answer } from '../../filling';
import type { Question } from '../../records';
import { isMandatory } from '../../validation';

/** What every question is drawn from. */
export interface QuestionProps {
  item: Question;
  /** Nothing where nobody answers, such as in a report. */
  answer?: Answer;
  /** It shows what was answered. */
  isFromReport?: boolean;
  /** The form has been checked: a missing answer shows. */
  showError?: boolean;
  /** Scores show, where there are any. */
  isAuditType?: boolean;
}

export interface FieldProps extends Required<QuestionProps> {
  /** Draws the questions that one holds. */
  Nested: ComponentType<QuestionProps & { isInsideRendering: true }>;
}

export const isMissed = ({ item, showError, isFromReport }: FieldProps, isEmpty: boolean) =>
  showError && !isFromReport && isMandatory(item) && isEmpty;
