import { memo } from 'react';
import { type Filling, useQuestion } from '../../filling';
import { CheckIdentifier } from './CheckIdentifier';

interface Props {
  filling: Filling;
  /** The question's key, see `useQuestion`. */
  name: string;
  showError: boolean;
}

/** A question of a form. A key stroke redraws only this question. */
export const FormQuestion = memo(({ filling, name, showError }: Props) => {
  const [item, answer] = useQuestion(filling, name);
  return <CheckIdentifier item={item} answer={answer} showError={showError} />;
});
