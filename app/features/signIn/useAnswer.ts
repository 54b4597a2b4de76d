import { useFocusEffect, useIsFocused } from '@react-navigation/native';
import { useCallback, useEffect, useState } from 'react';
import { Keyboard } from 'react-native';
import { showNoConnection } from '@/components/messages/showNoConnection';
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
  /** Selects the text of a refusal. */
  textOf?: (refusal: ServerError) => string;
  shownFor?: number;
  /** Called after a moment if the employee has an account already. */
  whenSignedUp?: () => void;
}

/**
 * Handles an answer on a sign-in screen: shows the loader until it arrives, and shows refusals. The
 * screen handles successes.
 */
export const useAnswer = ({ textOf = descriptionOf, shownFor, whenSignedUp }: Options = {}) => {
  const dispatch = useDispatch();
  const isFocused = useIsFocused();
  const refusal = useAppState(({ signUpState }) => signUpState.errorData);
  const isConnected = useAppState(({ connectivityReducer }) => connectivityReducer.isConnected);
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
    isConnected,
    error,
    showError,
    /** Call it before sending the request: false if there is no connection. */
    wait: () => {
      if (!isConnected) {
        showNoConnection();
        return false;
      }
      Keyboard.dismiss();
      dispatch(removeErrorMessage());
      showError('');
      setBusy(true);
      return true;
    },
    /** Call it on success. */
    goOn,
  };
};
