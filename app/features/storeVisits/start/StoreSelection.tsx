import { StyleSheet, View } from 'react-native';
import { CButton } from '@/components/buttons/CButton';
import { CText } from '@/components/CText';
import { SearchBar } from '@/components/inputs/SearchBar';
import { Sheet } from '@/components/sheets/Sheet';
import { StoreList } from '@/components/stores/StoreList';
import { Touchable } from '@/components/Touchable';
import { navigateHome } from '@/core/navigation';
import { getText } from '@/core/texts';
import { useAppState, useDispatch } from '@/state/hooks';
import { enterVisit } from '../doors';
import { setSelectedStore } from '../state';

const countStores = (count: number) => `${count} ${getText('storesInFilter')}`;

/** Selects the store if the phone has found the wrong one. */
export const StoreSelection = () => {
  const dispatch = useDispatch();
  const stores = useAppState((state) => state.homeState.employeeDetails?.storesWithName) ?? [];
  const marked = useAppState((state) => state.storeBeatState.selectedStoreBeatStore);
  const chosen = stores.find(({ storeId }) => storeId === marked);

  return (
    <Sheet flexValue={0.3} onClose={navigateHome}>
      <Touchable testID="back-button" style={styles.title} onPress={navigateHome}>
        <CText look="title" textMessage={getText('selectStoreToProceed')} />
      </Touchable>
      <StoreList
        stores={stores}
        marked={marked}
        onPress={({ storeId }) => dispatch(setSelectedStore(storeId))}
        renderSearch={(onSearch) => (
          <SearchBar searchBarLabel={getText('search_here')} onSearch={onSearch} />
        )}
        title={countStores}
        testID="selectStore"
      />
      <View style={styles.foot}>
        <CButton
          buttonText={getText('selectContinue')}
          isDisable={!chosen}
          isOfflineModeEnabled
          onButtonClick={() => chosen && enterVisit(chosen)}
        />
      </View>
    </Sheet>
  );
};

const styles = StyleSheet.create({
  title: { justifyContent: 'center', minHeight: 44, marginTop: 10, paddingHorizontal: 20 },
  foot: { paddingTop: 8, paddingBottom: 16, paddingHorizontal: 20 },
});
