import { useEffect, useRef } from 'react';
import { ignoreSecondTap } from '@/core/doubleTaps';
import { textsIn } from '../../values';
import { Details } from './Details';
import type { FieldProps } from './props';
import { SingleValueSelection } from './SingleValueSelection';

/** A single choice. The first two values have nested questions. */
export const SingleValueSelectionWithDetails = (field: FieldProps) => {
  const { inputValue, values, detailsYes, detailsNo } = field.item;
  const lists = ['detailsYes', 'detailsNo'] as const;
  const open = inputValue ? lists[textsIn(values).indexOf(String(inputValue))] : undefined;

  // The nested questions move the next one away from under the finger.
  const last = useRef(open);
  useEffect(() => {
    if (last.current !== open) ignoreSecondTap();
    last.current = open;
  }, [open]);
  return (
    <>
      <SingleValueSelection {...field} />
      {detailsYes && detailsNo && open ? <Details field={field} list={open} showError /> : null}
    </>
  );
};
