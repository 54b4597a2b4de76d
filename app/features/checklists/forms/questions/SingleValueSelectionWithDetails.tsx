import { Details } from './Details';
import type { FieldProps } from './props';
import { SingleValueSelection } from './SingleValueSelection';

/** One of several values, of which the first two ask further. */
export const SingleValueSelectionWithDetails = (field: FieldProps) => {
  const { inputValue, values = [], detailsYes, detailsNo } = field.item;
  const lists = ['detailsYes', 'detailsNo'] as const;
  const open = inputValue ? lists[values.indexOf(String(inputValue))] : undefined;
  return (
    <>
      <SingleValueSelection {...field} />
      {detailsYes && detailsNo && open ? <Details field={field} list={open} showError /> : null}
    </>
  );
};
