import type { ReactNode } from 'react';
import { type Draft, useField } from '@/state/drafts';

interface Props<Fields extends object, Name extends keyof Fields> {
  draft: Draft<Fields>;
  name: Name;
  children: (
    value: Fields[Name],
    setValue: (next: Exclude<Fields[Name], undefined>) => void,
  ) => ReactNode;
}

/** One field of a form. A key stroke in it redraws this field, not the whole form. */
export const Field = <Fields extends object, Name extends keyof Fields>({
  draft,
  name,
  children,
}: Props<Fields, Name>) => children(...useField(draft, name));
