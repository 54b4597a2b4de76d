import { useIsFocused } from '@react-navigation/native';
import { useCallback, useEffect, useState } from 'react';
import { Keyboard } from 'react-native';
import { useForm } from '@/components/useForm';
import { useWrite } from '@/components/useWrite';
import { recordClick } from '@/core/analytics';
import { NAVIGATION, navigate, useParams } from '@/core/navigation';
import { isSignedIn } from '@/core/session';
import { getText } from '@/core/texts';
import {
  HELP_CENTER_SCREEN,
  removeErrorMessage,
  setEmpMobilIds,
  triggerOTPForGrevience,
} from '@/features/signIn/state';
import type { ServerError } from '@/network/apiClient';
import { toShow } from '@/network/refusals';
import { useIsSending } from '@/state/drafts';
import { useAppState, useDispatch, useFields } from '@/state/hooks';
import { findMistake, getKnownTexts, type HelpRequest, openSession, REQUEST } from './helpRequest';
import { helpCenterSubmitData } from './state';

/** For people without a session: sends a code to their phone and opens the screen for it. */
const useProof = (onRefused: (refusal: ServerError) => void) => {
  const dispatch = useDispatch();
  const isFocused = useIsFocused();
  const [isAsked, setAsked] = useState(false);
  const { isTriggerOTPLoading, employeeId, mobileNumber, errorData } = useFields(
    'signUpState',
    'isTriggerOTPLoading',
    'employeeId',
    'mobileNumber',
    'errorData',
  );
  const isAnswered = isAsked && isFocused && !isTriggerOTPLoading;

  useEffect(() => {
    if (!isAnswered) return;
    setAsked(false);
    if (!mobileNumber) {
      onRefused(errorData);
      // Otherwise the login below would show it, too.
      dispatch(removeErrorMessage());
      return;
    }
    navigate(NAVIGATION.OTP_VERIFICATION, {
      employeeID: employeeId,
      mobileNumber,
      screenName: HELP_CENTER_SCREEN,
    });
  }, [isAnswered, employeeId, mobileNumber, errorData, onRefused, dispatch]);

  const prove = (request: HelpRequest) => {
    dispatch(setEmpMobilIds({ ...request }));
    dispatch(
      triggerOTPForGrevience({ employeeId: request.employeeId, mobileNo: request.mobileNumber }),
    );
    setAsked(true);
  };
  return [prove, isAsked] as const;
};

/** The form of a help request and the function that sends it. */
export const useHelpRequest = () => {
  const { refusal } = useParams('HelpCenter');
  const [initial] = useState(getKnownTexts);
  const [session] = useState(openSession);
  const { isSubmitFormLoading } = useFields('helpCenterState', 'isSubmitFormLoading');
  const [send] = useWrite();
  const draft = useForm(REQUEST, initial, isSubmitFormLoading);
  const isSending = useIsSending(draft);
  const read = (): HelpRequest => ({
    ...draft.read(),
    modules: session.get('modules'),
    imageAttachments: session.get('attachments').map(({ address = '' }) => address),
  });

  // Typing or selecting something clears the error.
  const getTyped = useCallback(
    () => JSON.stringify([draft.read(), session.get('modules')]),
    [draft, session],
  );
  const [mistake, setMistake] = useState({ text: '', typed: '' });
  const isMistaken = useAppState(() => mistake.text !== '' && mistake.typed === getTyped());
  const showMistake = useCallback(
    (text: string) => setMistake({ text, typed: getTyped() }),
    [getTyped],
  );
  const showRefusal = useCallback(
    (error: ServerError) => showMistake(toShow(error).error_description ?? ''),
    [showMistake],
  );
  useEffect(() => {
    if (refusal) showRefusal(refusal);
  }, [refusal, showRefusal]);

  const [prove, isProving] = useProof(showRefusal);

  const submit = () => {
    recordClick(getText('Submit'));
    Keyboard.dismiss();
    const request = read();
    const wrong = findMistake(request);
    if (wrong) return showMistake(getText(wrong));
    showMistake('');
    if (!isSignedIn()) return prove(request);
    send(
      helpCenterSubmitData(request),
      () => navigate(NAVIGATION.SUCCESS_SHEET),
      showRefusal,
      getText('helpBtnTitle'),
    );
  };

  return {
    draft,
    session,
    read,
    submit,
    isBusy: isSending || isSubmitFormLoading || isProving,
    /** The error of the last attempt. A new object each time. */
    mistake,
    isMistaken,
  };
};
