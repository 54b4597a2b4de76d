import type { Question } from '../../records';
import { getChosen } from '../../values';

/** Adds or removes a value. Adds nothing if the maximum is reached. */
export const toggleChoice =
  (value: string, most = Number.POSITIVE_INFINITY) =>
  (question: Question): Partial<Question> => {
    const chosen = getChosen(question);
    if (chosen.includes(value)) return { inputValue: chosen.filter((one) => one !== value) };
    return { inputValue: chosen.length < most ? [...chosen, value] : chosen };
  };
