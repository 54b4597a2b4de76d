import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useRef } from 'react';

/** Calls back when the screen comes to the top again, not when it opens. */
export const useOnReturn = (callBack: () => void) => {
  const isOpened = useRef(false);
  useFocusEffect(
    useCallback(() => {
      if (isOpened.current) callBack();
      isOpened.current = true;
    }, [callBack]),
  );
};
