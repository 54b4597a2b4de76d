import type { ComponentProps, ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import type { Requested } from '@/state/useRequest';
import { ListFilters } from './ListFilters';
import { PagedList } from './PagedList';

interface Filter {
  label: string;
  /** The field of the counts that tells how much it leaves. */
  field?: string;
}

interface Props<Entry, Chip extends Filter>
  extends Omit<ComponentProps<typeof PagedList<Entry>>, 'ListHeaderComponent'> {
  filters: readonly Chip[];
  selected: Chip;
  onSelect: (filter: Chip) => void;
  /** How much each filter leaves. */
  counts?: Requested<Partial<Record<string, number | null>> | null>;
  /** Above the filters. */
  children?: ReactNode;
}

/** A list that loads page by page, below chips that narrow it and tell how much each leaves. */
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
    field && counts?.answeredAt ? (counts.data?.[field] ?? 0) : undefined;
  const select = (chip: Chip) => {
    // Whoever taps the chosen one wants to see what is new.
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
  // The last card can be scrolled clear of the floating button.
  content: { flexGrow: 1, paddingTop: 14, paddingHorizontal: 20, paddingBottom: 190 },
});
