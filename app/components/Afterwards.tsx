import { type ReactNode, useEffect, useState } from 'react';

/** What the first screen can do without is drawn right after it. */
export const Afterwards = ({ children }: { children: ReactNode }) => {
  const [isTime, setTime] = useState(false);
  useEffect(() => setTime(true), []);
  return isTime ? children : null;
};
