import { memo, type ReactElement, useState } from 'react';
import { type ListRenderItemInfo, StyleSheet, View } from 'react-native';
import { CText } from '@/components/CText';
import { Mark } from '@/components/inputs/Mark';
import { SearchField } from '@/components/inputs/SearchField';
import { EmptyCheckListView } from '@/components/lists/EmptyCheckListView';
import { FoundList } from '@/components/lists/FoundList';
import { Touchable } from '@/components/Touchable';
import { getText } from '@/core/texts';
import { colors } from '@/core/theme';

interface ListedStore {
  storeId: string;
  address?: string;
}

interface Props<Store> {
  stores: Store[];
  /** The id of the selected store. */
  marked?: string;
  onPress: (store: Store) => void;
  /** Replaces the store's id. */
  getName?: (store: Store) => string;
  /** Highlights the selected store. */
  isTinted?: boolean;
  searchLabel?: string;
  /** Replaces the search field. */
  renderSearch?: (onSearch: (text: string) => void) => ReactElement;
  /** Shown above the stores if there are any; may depend on the number of results. */
  title?: string | ((count: number) => string);
  /** Replaces the default message for an empty list. */
  empty?: ReactElement | null;
  /** Prefix of the rows' test identifiers. The index follows. */
  testID?: string;
}

const matches = (search: string) => {
  const id = search.toUpperCase();
  const words = search.toLowerCase();
  return ({ storeId, address }: ListedStore) =>
    (storeId ?? '').includes(id) || (address ?? '').toLowerCase().includes(words);
};

interface RowProps extends ListRenderItemInfo<unknown> {
  draw: (row: ListRenderItemInfo<never>) => ReactElement;
}

/** Memoised, so that scrolling renders only new rows. */
const Row = memo(({ draw, ...row }: RowProps) => draw(row as ListRenderItemInfo<never>));

/** A searchable list to select a store from. */
export const StoreList = <Store extends ListedStore>(props: Props<Store>) => {
  const { stores, marked, onPress, getName = ({ storeId }) => storeId, isTinted = false } = props;
  const { searchLabel = getText('search_here'), title, empty, testID } = props;
  const [search, setSearch] = useState('');
  // Keyboards add a space after a suggested word.
  const words = search.trim();
  const found = words ? stores.filter(matches(words)) : stores;
  const heading = typeof title === 'function' ? title(found.length) : found.length > 0 && title;

  const renderStore = ({ item, index }: { item: Store; index: number }) => {
    const isMarked = item.storeId === marked;
    return (
      <Touchable
        testID={testID && `${testID}${index}`}
        role="radio"
        aria-checked={isMarked}
        style={[styles.store, isTinted && isMarked && styles.markedStore]}
        onPress={() => onPress(item)}
      >
        <View style={styles.storeTexts}>
          <CText look={isMarked ? 'strong' : 'body'} textMessage={getName(item)} />
          {item.address && item.address !== item.storeId ? (
            <CText
              look="caption"
              textMessage={item.address}
              numberOfLines={1}
              style={styles.address}
            />
          ) : null}
        </View>
        <Mark role="radio" isOn={isMarked} />
      </Touchable>
    );
  };

  return (
    <>
      <View style={styles.search}>
        {props.renderSearch?.(setSearch) ?? (
          <SearchField value={search} onChangeText={setSearch} placeholder={searchLabel} />
        )}
      </View>
      {heading ? (
        <CText look="label" role="heading" textMessage={heading} style={styles.title} />
      ) : null}
      <FoundList
        search={words}
        data={found}
        keyExtractor={(_, index) => String(index)}
        renderItem={(row) => <Row {...row} draw={renderStore} />}
        ListEmptyComponent={empty ?? <EmptyCheckListView message={getText('storeEmpty')} />}
        showsVerticalScrollIndicator={false}
        style={styles.stores}
        contentContainerStyle={styles.list}
      />
    </>
  );
};

const styles = StyleSheet.create({
  search: { paddingVertical: 10, paddingHorizontal: 20 },
  title: { paddingVertical: 6, paddingHorizontal: 20 },
  // Keeps the height of the sheet while people search.
  stores: { flexBasis: 0 },
  list: { flexGrow: 1, paddingBottom: 10 },
  store: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    minHeight: 56,
    paddingVertical: 10,
    paddingHorizontal: 20,
  },
  markedStore: { backgroundColor: colors.cyanBlue },
  storeTexts: { flex: 1 },
  address: {
    marginTop: 2,
  },
});
