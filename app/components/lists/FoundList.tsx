import { useEffect, useRef } from 'react';
import { FlatList, type FlatListProps } from 'react-native';

interface Props<Entry> extends FlatListProps<Entry> {
  /** The text by which the entries are filtered. When it changes, the list scrolls to its top. */
  search?: string;
}

/** A list below a search field. */
export const FoundList = <Entry,>({ search, ...list }: Props<Entry>) => {
  const rows = useRef<FlatList<Entry>>(null);
  const last = useRef(search);
  useEffect(() => {
    if (last.current !== search) rows.current?.scrollToOffset({ offset: 0, animated: false });
    last.current = search;
  }, [search]);
  return (
    // Few rows beyond the screen: each letter and "All" redraw every one that is mounted.
    <FlatList ref={rows} windowSize={5} keyboardShouldPersistTaps="handled" {...list} />
  );
};
