/*
 * Waits for both the employee and a target route, in whichever order they arrive, and then
 * navigates once.
 */
import { useEffect } from 'react';
import { interrupt, navigate, type RouteName } from '@/core/navigation';
import { isEmpty } from '@/core/utils';
import { setNavigationScreenOnNotification } from '@/state/employee';
import { useAppState, useDispatch } from '@/state/hooks';

/** Opens the screen of a tapped push message once the employee is known. */
export const useRedirection = () => {
  const dispatch = useDispatch();
  const isKnown = useAppState((state) => !isEmpty(state.homeState.employeeDetails));
  const target = useAppState((state) => state.homeState.navigationScreenOnNotification);
  useEffect(() => {
    if (!isKnown || !target) return;
    // Cleared before navigating; a target left in the state would be opened again when the effect
    // next runs.
    dispatch(setNavigationScreenOnNotification(''));
    interrupt(() => navigate(target as RouteName));
  }, [isKnown, target, dispatch]);
};
