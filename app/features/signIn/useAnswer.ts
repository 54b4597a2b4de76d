import { useFocusEffect, useIsFocused } from '@react-navigation/native';
import { useCallback, useEffect, useState } from 'react';
import { Keyboard } from 'react-native';
import { useErrorMessage } from '@/components/messages/useErrorMessage';
import { isEmpty } from '@/core/utils';
import type { ServerError } from '@/network/apiClient';
import { ROUTE } from '@/network/endpoints';
import { useAppState, useDispatch } from '@/state/hooks';
import { removeErrorMessage } from './state';

const LED_AWAY_AFTER = 7000;

const descriptionOf = ({ error, error_description }: ServerError) =>
  error_description || error || '';

interface Options {
  /** What the employee reads of a refusal. */
  textOf?: (refusal: ServerError) => string;
  shownFor?: number;
  /** Leads an employee away who has an account already, once they could read so. */
  whenSignedUp?: () => void;
}

/**
 * How a sign-in screen waits for the server: busy from its request to the answer, which is either
 * the next step, for the screen to take, or a refusal, which is shown here.
 */
export const useAnswer = ({ textOf = descriptionOf, shownFor, whenSignedUp }: Options = {}) => {
  const dispatch = useDispatch();
  const isFocused = useIsFocused();
  const refusal = useAppState(({ signUpState }) => signUpState.errorData);
  const [isBusy, setBusy] = useState(false);
  const [error, showError] = useErrorMessage();
  const goOn = useCallback(() => setBusy(false), []);

  useEffect(() => {
    showError(textOf(refusal), shownFor);
    if (!isEmpty(refusal)) setBusy(false);
  }, [refusal, textOf, shownFor, showError]);

  const isSignedUp = isFocused && refusal.error_code === ROUTE.ERROR_CODE.USER_SIGN_UP_ALREADY;
  useEffect(() => {
    if (!isSignedUp || !whenSignedUp) return;
    Keyboard.dismiss();
    const timer = setTimeout(whenSignedUp, LED_AWAY_AFTER);
    return () => clearTimeout(timer);
  }, [isSignedUp, whenSignedUp]);

  useFocusEffect(
    useCallback(
      () => () => {
        dispatch(removeErrorMessage());
      },
      [dispatch],
    ),
  );

  return {
    isBusy,
    isFocused,
    error,
    showError,
    /** Call it just before the request is sent. */
    wait: () => {
      Keyboard.dismiss();
      dispatch(removeErrorMessage());
      showError('');
      setBusy(true);
    },
    /** Call it when the answer is the next step. */
    goOn,
  };
};
