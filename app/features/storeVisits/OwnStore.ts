import { useFocusEffect } from '@react-navigation/native';
import { useCallback } from 'react';
import { getVisitedStore, setStoreBeatScreen } from '@/state/employee';
import { useAppState, useDispatch } from '@/state/hooks';

/** On the home screen, other features show their own store again instead of the visited one. */
export const OwnStore = () => {
  const dispatch = useDispatch();
  const isVisiting = useAppState((state) => getVisitedStore(state) !== undefined);
  useFocusEffect(
    useCallback(() => {
      if (isVisiting) dispatch(setStoreBeatScreen(null));
    }, [isVisiting, dispatch]),
  );
  return null;
};
