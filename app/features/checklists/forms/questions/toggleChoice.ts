import type { Question } from '../../records';
import { getChosen } from '../../starts';

/** Takes a value away from the chosen ones, or adds it unless there are as many as there may be. */
export const toggleChoice =
  (value: string, most = Number.POSITIVE_INFINITY) =>
  (question: Question): Partial<Question> => {
    const chosen = getChosen(question);
    if (chosen.includes(value)) return { inputValue: chosen.filter((one) => one !== value) };
    return { inputValue: chosen.length < most ? [...chosen, value] : chosen };
  };
