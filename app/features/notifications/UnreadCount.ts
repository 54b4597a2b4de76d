import { useFocusEffect } from '@react-navigation/native';
import { useCallback } from 'react';
import { useAppState, useDispatch, useFields } from '@/state/hooks';
import { openAwaited } from './push';
import { fetchNotificationCount } from './state';

/**
 * Updates the number at the home's bell. Also opens a notification that was tapped before signing
 * in.
 */
export const UnreadCount = () => {
  const dispatch = useDispatch();
  const employeeId = useAppState((state) => state.signUpState.loggedInEmpId);
  const { refreshes, returns } = useFields('refreshState', 'refreshes', 'returns');
  useFocusEffect(
    useCallback(() => {
      if (!employeeId) return;
      dispatch(fetchNotificationCount());
      openAwaited();
    }, [employeeId, refreshes, returns, dispatch]),
  );
  return null;
};
