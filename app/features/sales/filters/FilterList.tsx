import { type ComponentProps, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { CButton } from '@/components/buttons/CButton';
import { ChoiceList } from '@/components/inputs/ChoiceList';
import { SearchBar } from '@/components/inputs/SearchBar';
import { getText } from '@/core/texts';
import { HandleSearch } from '@/core/utils/dashboard';

interface Props<Entry extends object | string>
  extends Omit<ComponentProps<typeof ChoiceList<Entry>>, 'onChoose'> {
  /** Selects the fields for the search. Without it there is no search. */
  kind?: string;
  onChoose: (entry: Entry, isSearching: boolean) => void;
  /** Receives the visible entries. */
  onApply: (shown: readonly Entry[]) => void;
  isDisable?: (shown: readonly Entry[]) => boolean;
}

/** A list with check boxes and a button that applies them. */
export const FilterList = <Entry extends object | string>({
  kind,
  entries,
  onChoose,
  onApply,
  isDisable,
  ...list
}: Props<Entry>) => {
  const [search, setSearch] = useState('');
  const isSearching = search.trim().length > 0;
  const shown =
    kind && isSearching
      ? (HandleSearch(search, { data: entries as readonly object[] }, kind) as Entry[])
      : entries;
  return (
    <>
      {kind ? (
        <View testID="onSearchBar" style={styles.search}>
          <SearchBar searchBarLabel={getText('search')} onSearch={setSearch} />
        </View>
      ) : null}
      <View style={styles.list}>
        <ChoiceList
          emptyText={getText('noData')}
          errorText={list.request?.error.error}
          {...list}
          entries={shown}
          search={search}
          onChoose={(entry) => onChoose(entry, isSearching)}
        />
      </View>
      {shown.length ? (
        <View style={styles.foot}>
          <CButton
            buttonText={getText('Apply')}
            isDisable={isDisable?.(shown)}
            onButtonClick={() => onApply(shown)}
          />
        </View>
      ) : null}
    </>
  );
};

const styles = StyleSheet.create({
  search: { marginTop: 8, marginHorizontal: 20 },
  // Keeps the height of the sheet while people search.
  list: { flexBasis: 0, flexGrow: 1 },
  foot: { paddingTop: 10, paddingBottom: 16, paddingHorizontal: 20 },
});
