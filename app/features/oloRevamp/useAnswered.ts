import { useEffect, useRef, useState } from 'react';

/** When the last answer came, by the phone's clock; undefined while a new screen waits for one. */
export const useAnswered = (isLoading: boolean): Date | undefined => {
  const [answered, setAnswered] = useState<Date>();
  const wasLoading = useRef(isLoading);
  useEffect(() => {
    if (wasLoading.current && !isLoading) setAnswered(new Date());
    wasLoading.current = isLoading;
  }, [isLoading]);
  return answered;
};
