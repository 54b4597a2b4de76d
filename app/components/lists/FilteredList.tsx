import type { ComponentProps, ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import type { Requested } from '@/state/useRequest';
import { ListFilters } from './ListFilters';
import { PagedList } from './PagedList';

interface Filter {
  label: string;
  /** The field of `counts` with the number of its entries. */
  field?: string;
}

interface Props<Entry, Chip extends Filter>
  extends Omit<ComponentProps<typeof PagedList<Entry>>, 'ListHeaderComponent'> {
  filters: readonly Chip[];
  selected: Chip;
  onSelect: (filter: Chip) => void;
  /** The number of entries for each filter. */
  counts?: Requested<Partial<Record<string, number | null>> | null>;
  /** Shown above the filters. */
  children?: ReactNode;
}

/** A paged list with filter chips that show the number of their entries. */
export const FilteredList = <Entry, Chip extends Filter>({
  filters,
  selected,
  onSelect,
  counts,
  children,
  request,
  ...list
}: Props<Entry, Chip>) => {
  const reload = () => {
    counts?.reload();
    request.reload();
  };
  const getCount = ({ field }: Filter) =>
    field && counts?.answeredAt && !counts.isPartial ? (counts.data?.[field] ?? 0) : undefined;
  const select = (chip: Chip) => {
    // Tapping the selected filter reloads the list.
    if (chip.label === selected.label) return reload();
    counts?.refresh();
    onSelect(chip);
  };
  return (
    <PagedList
      contentContainerStyle={styles.content}
      {...list}
      request={{ ...request, reload }}
      ListHeaderComponent={
        <>
          {children}
          <ListFilters
            filters={filters.map((filter) => ({
              filter,
              label: filter.label,
              count: getCount(filter),
            }))}
            selected={selected}
            onSelect={({ filter }) => select(filter)}
          />
        </>
      }
    />
  );
};

const styles = StyleSheet.create({
  // Leaves space for the floating button below the last card.
  content: { flexGrow: 1, paddingTop: 14, paddingHorizontal: 20, paddingBottom: 190 },
});
