import { useLayoutEffect } from 'react';
import { Notice } from '@/components/messages/Notice';
import { checkArrival } from '@/components/useForm';
import { ignoreTaps } from '@/core/doubleTaps';
import { getLoggedInEmpId } from '@/core/session';
import { type AppState, getStore } from '@/core/store';
import { getText } from '@/core/texts';
import { findAwaited } from '@/state/drafts';
import { seeWrite } from '@/state/formActions';
import { useAppState, useDispatch } from '@/state/hooks';

/** What this employee doesn't know yet: a form that was closed can't show it. */
const findUntold = (state: AppState) => {
  const { awaited, doubts, sending } = state.draftState;
  return findAwaited(state).find((form) => {
    const doubt = doubts[form];
    return !awaited[form]?.isSeen && (doubt ? doubt.outcome : !sending[form]);
  });
};

/**
 * Tells people which answer was lost after they had closed the form, until they have read it. The form
 * still has the choices. After a restart or another sign-in, the search for it goes on.
 */
export const LostNotice = () => {
  const dispatch = useDispatch();
  const employee = useAppState(getLoggedInEmpId);
  useLayoutEffect(() => {
    if (employee) findAwaited(getStore().getState()).forEach(checkArrival);
  }, [employee]);
  const form = useAppState(findUntold);
  const name = useAppState(({ draftState }) => draftState.awaited[form ?? '']?.name);
  // It moves the buttons at the bottom of the screen.
  useLayoutEffect(ignoreTaps, [form]);
  if (!form || !employee) return null;
  return (
    <Notice
      testID="lostNotice"
      text={[getText('notKnownIfArrived'), name].filter(Boolean).join(':\n')}
      button={{
        testID: 'lostNoticeOkay',
        text: getText('okay'),
        onPress: () => dispatch(seeWrite(form)),
      }}
    />
  );
};
