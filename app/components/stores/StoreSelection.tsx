import { useState } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { CButton } from '@/components/buttons/CButton';
import { CText } from '@/components/CText';
import { ScreenContainerHOC } from '@/components/sheets/ScreenContainerHOC';
import { Touchable } from '@/components/Touchable';
import {
  handleRecordUserInteractionForDropdownItem,
  recordClick,
  recordPageErrors,
} from '@/core/analytics';
import { AppConstants } from '@/core/constants';
import { tellFeatures } from '@/core/feature';
import { getCurrentRouteName, navigateBack, useParams } from '@/core/navigation';
import { getText } from '@/core/texts';
import { Images } from '@/core/theme';
import { fontScaling, getStoreId, getStoreListWithName } from '@/core/utils';
import { useAppState, useDispatch, useFields } from '@/state/hooks';
import { StoreList } from './StoreList';
import { type ChosenStore, getStoreOrigin } from './storeOrigins';

/** The store picker. Its `from` parameter selects the origin, which decides what a choice does. */
export const StoreSelection = () => {
  const params = useParams('StoreSelection');
  const { from, isForRevamp = false } = params;
  const origin = getStoreOrigin(from);
  const dispatch = useDispatch();
  const { employeeDetails: employee, userType } = useFields(
    'homeState',
    'employeeDetails',
    'userType',
  );
  const current = useAppState(origin.current);
  const [tapped, setTapped] = useState<ChosenStore>();

  const stores = getStoreListWithName(
    employee,
    origin.offersAll ? AppConstants.DM : userType,
    origin.isStep,
  ) as ChosenStore[];
  // "All Stores" may be selected even if the list doesn't offer it.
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

      <StoreList
        stores={stores}
        marked={marked?.storeId}
        onPress={tap}
        getName={(store) => getStoreId(employee, store)}
        isTinted={isForRevamp}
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
  button: { paddingHorizontal: 20, paddingBottom: 16 },
});
