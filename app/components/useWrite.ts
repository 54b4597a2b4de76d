import { useIsFocused } from '@react-navigation/native';
import { useEffect, useRef } from 'react';
import { ShowToastMessage } from '@/components/messages/toast';
import type { AppAction } from '@/core/store';
import { isEmpty } from '@/core/utils';
import type { ServerError } from '@/network/apiClient';
import { useDispatch } from '@/state/hooks';

const showError = ({ error_description }: ServerError) => ShowToastMessage(error_description);

/**
 * Sends a screen's write and takes the step that follows its answer, once, while that screen is on
 * top. Answers to what others have sent are theirs.
 */
export const useWrite = <Answer extends object>(
  answer: Answer,
  error: ServerError,
  onDone: (answer: Answer) => void,
  onRefused: (error: ServerError) => void = showError,
) => {
  const dispatch = useDispatch();
  const isFocused = useIsFocused();
  const isAsked = useRef(false);
  const steps = useRef({ onDone, onRefused });
  steps.current = { onDone, onRefused };

  useEffect(() => {
    if (!isAsked.current || !isFocused || (isEmpty(answer) && isEmpty(error))) return;
    isAsked.current = false;
    if (isEmpty(error)) steps.current.onDone(answer);
    else steps.current.onRefused(error);
  }, [answer, error, isFocused]);

  return (action: AppAction) => {
    isAsked.current = true;
    dispatch(action);
  };
};
