import { useEffect, useState } from 'react';

const PAUSE = 500;

/** The latest value after a pause, so that the server isn't asked for every typed letter. */
export const useSettled = <Value>(value: Value) => {
  const [settled, setSettled] = useState(value);
  useEffect(() => {
    const timer = setTimeout(() => setSettled(value), PAUSE);
    return () => clearTimeout(timer);
  }, [value]);
  return settled;
};
