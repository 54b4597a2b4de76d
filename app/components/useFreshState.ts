import { useState } from 'react';

/** State that starts anew when `about` changes: by default, when it is given another start. */
export const useFreshState = <Value>(start: Value, about: unknown = start) => {
  const [held, hold] = useState({ value: start, about });
  if (held.about !== about) hold({ value: start, about });
  return [held.value, (value: Value) => hold({ value, about })] as const;
};
