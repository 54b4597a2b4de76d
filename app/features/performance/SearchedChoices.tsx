import { type ComponentProps, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { ChoiceList } from '@/components/inputs/ChoiceList';
import { SearchField } from '@/components/inputs/SearchField';
import { getText } from '@/core/texts';

type Props<Entry> = Omit<ComponentProps<typeof ChoiceList<Entry>>, 'testIDs'>;

/** A searchable list to select an entry from. */
export const SearchedChoices = <Entry,>({ entries, ...list }: Props<Entry>) => {
  const [search, setSearch] = useState('');
  const wanted = search.trim().toLowerCase();
  const found = entries.filter((entry) =>
    // Not by the label of a store's id, which has "Store ID" in front of it.
    (typeof entry === 'string' ? [entry] : [list.getLabel(entry), list.getHint?.(entry)]).some(
      (text) => text?.toLowerCase().includes(wanted),
    ),
  );
  return (
    <>
      <View style={styles.search}>
        <SearchField value={search} onChangeText={setSearch} placeholder={getText('search_here')} />
      </View>
      <View style={styles.list}>
        <ChoiceList
          {...list}
          entries={found}
          search={wanted}
          testIDs={['renderAllData', 'validateFlatListData']}
        />
      </View>
    </>
  );
};

const styles = StyleSheet.create({
  search: { paddingVertical: 10, paddingHorizontal: 20 },
  // Keeps the height of the sheet while people search.
  list: { flexGrow: 1, flexShrink: 1, flexBasis: 0 },
});
