import { useJump } from '@/components/useJump';
import { textsIn } from '../../values';
import { Details } from './Details';
import type { FieldProps } from './props';
import { SingleValueSelection } from './SingleValueSelection';

/** A single choice. The first two values have nested questions. */
export const SingleValueSelectionWithDetails = (field: FieldProps) => {
  const { inputValue, values, detailsYes, detailsNo } = field.item;
  const lists = ['detailsYes', 'detailsNo'] as const;
  const open = inputValue ? lists[textsIn(values).indexOf(String(inputValue))] : undefined;
  useJump(open);
  return (
    <>
      <SingleValueSelection {...field} />
      {detailsYes && detailsNo && open ? <Details field={field} list={open} showError /> : null}
    </>
  );
};
