import { useState } from 'react';
import { FlatList, Image, StyleSheet, View } from 'react-native';
import { CButton } from '@/components/buttons/CButton';
import { CText } from '@/components/CText';
import { SearchField } from '@/components/inputs/SearchField';
import { EmptyCheckListView } from '@/components/lists/EmptyCheckListView';
import { ScreenContainerHOC } from '@/components/sheets/ScreenContainerHOC';
import { Touchable } from '@/components/Touchable';
import {
  handleRecordUserInteractionForDropdownItem,
  recordClick,
  recordPageErrors,
} from '@/core/analytics';
import { tellFeatures } from '@/core/feature';
import { getCurrentRouteName, navigateBack, useParams } from '@/core/navigation';
import { getText } from '@/core/texts';
import { colors, Images } from '@/core/theme';
import { fontScaling, getStoreId, getStoreListWithName } from '@/core/utils';
import { useAppState, useDispatch } from '@/state/hooks';
import { type ChosenStore, getStoreOrigin } from './storeOrigins';

const { checkRadio, unCheckRadio } = Images.images.button;

const matches = (search: string) => {
  const id = search.toUpperCase();
  const words = search.toLowerCase();
  return ({ storeId, address }: ChosenStore) =>
    storeId.includes(id) || (address ?? '').toLowerCase().includes(words);
};

/** The one screen to choose a store on. What a choice does is up to the origin that opened it. */
export const StoreSelection = () => {
  const params = useParams('StoreSelection');
  const { from, userType, isForRevamp = false } = params;
  const origin = getStoreOrigin(from);
  const dispatch = useDispatch();
  const employee = useAppState((state) => state.homeState.employeeDetails);
  const current = useAppState(origin.current);
  const [tapped, setTapped] = useState<ChosenStore>();
  const [search, setSearch] = useState('');

  const stores = getStoreListWithName(employee, userType, origin.isStep) as ChosenStore[];
  // "All Stores" may hold although this employee's list doesn't offer it.
  const marked =
    tapped ??
    stores.find(({ storeId }) => storeId === current) ??
    (current && !origin.isStep ? { storeId: current } : undefined);

  const cancel = () => {
    recordClick(getText('Back'));
    if (origin.cancel) origin.cancel();
    else navigateBack();
  };

  const choose = (store: ChosenStore) => {
    try {
      for (const action of origin.choose(store)) dispatch(action);
      if (origin.isForAll) tellFeatures('whenStoreIsChosen', store);
      if (origin.leave) origin.leave(params);
      else navigateBack();
    } catch (error) {
      recordPageErrors(error);
    }
    if (origin.isForAll) {
      handleRecordUserInteractionForDropdownItem(getCurrentRouteName(), store.storeId);
    }
  };

  const tap = (store: ChosenStore) => {
    setTapped(store);
    if (!origin.hasButton) choose(store);
  };

  const renderStore = ({ item }: { item: ChosenStore }) => {
    const isMarked = item.storeId === marked?.storeId;
    return (
      <Touchable
        role="radio"
        aria-checked={isMarked}
        style={[styles.store, isForRevamp && isMarked && styles.markedStore]}
        onPress={() => tap(item)}
      >
        <View style={styles.storeTexts}>
          <CText look={isMarked ? 'strong' : 'body'} textMessage={getStoreId(employee, item)} />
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
    <ScreenContainerHOC flexValue={0.3} isControlledNavigation onClosePress={cancel}>
      {origin.isStep ? (
        <View style={styles.header}>
          <CText look="title" role="heading" textMessage={getText('selectStoreToProceed')} />
        </View>
      ) : (
        <Touchable style={styles.header} onPress={cancel}>
          <Image source={Images.images.back_arrow} style={styles.arrow} />
          <CText look="title" textMessage={getText('selectStore')} />
        </Touchable>
      )}

      <View style={styles.search}>
        <SearchField value={search} onChangeText={setSearch} placeholder={getText('search_here')} />
      </View>

      <FlatList
        data={search ? stores.filter(matches(search)) : stores}
        keyExtractor={({ storeId }) => storeId}
        renderItem={renderStore}
        ListEmptyComponent={<EmptyCheckListView message={getText('storeEmpty')} />}
        showsVerticalScrollIndicator={false}
        keyboardShouldPersistTaps="handled"
        style={styles.stores}
        contentContainerStyle={styles.list}
      />

      {origin.hasButton || isForRevamp ? (
        <View style={styles.button}>
          <CButton
            buttonText={getText(isForRevamp ? 'confirmContinue' : 'Apply')}
            isDisable={!marked}
            onButtonClick={() => marked && choose(marked)}
          />
        </View>
      ) : null}
    </ScreenContainerHOC>
  );
};

const styles = StyleSheet.create({
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    minHeight: 44,
    marginTop: 10,
    paddingHorizontal: 20,
  },
  arrow: { width: fontScaling(22), height: fontScaling(22) },
  search: { paddingVertical: 10, paddingHorizontal: 20 },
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
  button: { paddingHorizontal: 20, paddingBottom: 16 },
});
