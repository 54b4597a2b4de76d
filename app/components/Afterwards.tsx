import { type ReactNode, useEffect, useState } from 'react';

/**
 * Renders its children after the first paint, to speed up the start. They are a function, so that
 * their code isn't loaded earlier either.
 */
export const Afterwards = ({ children }: { children: () => ReactNode }) => {
  const [isTime, setTime] = useState(false);
  useEffect(() => setTime(true), []);
  return isTime ? children() : null;
};
