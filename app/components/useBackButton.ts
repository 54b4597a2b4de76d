import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useRef } from 'react';
import { onHardwareBack } from '@/platform/hardwareBack';

/** A stable handler for the phone's back button. It always calls the latest function. */
export const useLatest = (handler: () => void) => {
  const latest = useRef(handler);
  latest.current = handler;
  return useCallback(() => {
    latest.current();
    return true;
  }, []);
};

/** Sets what the phone's back button does while the screen is on top. */
export const useBackButton = (handler: () => void) => {
  const back = useLatest(handler);
  useFocusEffect(useCallback(() => onHardwareBack(back), [back]));
};
