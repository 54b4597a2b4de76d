import { useFocusEffect } from '@react-navigation/native';
import { useCallback } from 'react';
import { useAppState, useDispatch, useFields } from '@/state/hooks';
import { openAwaited } from './push';
import { fetchNotificationCount } from './state';

/**
 * Whatever people have read or decided meanwhile, the home's bell counts anew. A notification that was
 * tapped before they signed in leads on from here.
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
