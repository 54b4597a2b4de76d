import { useFocusEffect } from '@react-navigation/native';
import { useCallback } from 'react';
import { getVisitedStore, setStoreBeatScreen } from '@/state/home';
import { useAppState, useDispatch } from '@/state/hooks';

/** Whoever is back at home looks at their own stores again, and no more at the one that is visited. */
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
