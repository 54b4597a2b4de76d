import { memo, type ReactElement, useState } from 'react';
import { FlatList, Image, type ListRenderItemInfo, StyleSheet, View } from 'react-native';
import { CText } from '@/components/CText';
import { SearchField } from '@/components/inputs/SearchField';
import { EmptyCheckListView } from '@/components/lists/EmptyCheckListView';
import { Touchable } from '@/components/Touchable';
import { getText } from '@/core/texts';
import { colors, Images } from '@/core/theme';
import { fontScaling } from '@/core/utils';

const { checkRadio, unCheckRadio } = Images.images.button;

interface ListedStore {
  storeId: string;
  address?: string;
}

interface Props<Store> {
  stores: Store[];
  /** The id of the marked store. */
  marked?: string;
  onPress: (store: Store) => void;
  /** In place of its id. */
  getName?: (store: Store) => string;
  /** The marked store stands on a tinted ground. */
  isTinted?: boolean;
  searchLabel?: string;
  /** In place of a field that searches with each letter. */
  renderSearch?: (onSearch: (text: string) => void) => ReactElement;
  /** Above the stores, as long as there are any; or what tells how many were found. */
  title?: string | ((count: number) => string);
  /** In place of an empty list. */
  empty?: ReactElement | null;
  /** Followed by the position of a store. */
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

/** Scrolling draws the rows that come, and not once more those that are there. */
const Row = memo(({ draw, ...row }: RowProps) => draw(row as ListRenderItemInfo<never>));

/** Stores to choose one of, with a search for their ids and addresses. */
export const StoreList = <Store extends ListedStore>(props: Props<Store>) => {
  const { stores, marked, onPress, getName = ({ storeId }) => storeId, isTinted = false } = props;
  const { searchLabel = getText('search_here'), title, empty, testID } = props;
  const [search, setSearch] = useState('');
  const found = search ? stores.filter(matches(search)) : stores;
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
        <Image source={isMarked ? checkRadio : unCheckRadio} style={styles.radio} />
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
      <FlatList
        data={found}
        keyExtractor={(_, index) => String(index)}
        renderItem={(row) => <Row {...row} draw={renderStore} />}
        ListEmptyComponent={empty ?? <EmptyCheckListView message={getText('storeEmpty')} />}
        showsVerticalScrollIndicator={false}
        keyboardShouldPersistTaps="handled"
        style={styles.stores}
        contentContainerStyle={styles.list}
      />
    </>
  );
};

const styles = StyleSheet.create({
  search: { paddingVertical: 10, paddingHorizontal: 20 },
  title: { paddingVertical: 6, paddingHorizontal: 20 },
  // The sheet keeps its height while somebody searches.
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
  radio: { width: fontScaling(22), height: fontScaling(22) },
});
