import { BackSheet } from '@/components/sheets/BackSheet';
import { AppConstants } from '@/core/constants';
import { navigateBack, useParams } from '@/core/navigation';
import { getText } from '@/core/texts';
import { asList } from '@/core/utils/asList';
import { useDispatch, useFields } from '@/state/hooks';
import { SearchedChoices } from './SearchedChoices';
import { saveSelectedManagerStoreId } from './state';

const { ALLSTORES, DM, CORPORATE } = AppConstants;

/** Filters a manager's figures by store. */
export const StoreManagerModal = () => {
  const { storeIds } = useParams('StoreManagerModal');
  const dispatch = useDispatch();
  const { userType } = useFields('homeState', 'userType');
  const { managerSelectedStoreId } = useFields('StorePerformance', 'managerSelectedStoreId');
  const stores = asList(storeIds);
  const mayChooseAll = stores.length > 0 && [DM, CORPORATE].some((type) => type === userType);
  return (
    <BackSheet screenID="main_Screen" title={getText('selectStore')} flexValue={0.15} closesForHome>
      <SearchedChoices
        entries={mayChooseAll ? [ALLSTORES, ...stores] : stores}
        getLabel={(store) => (store === ALLSTORES ? store : `${getText('storeID')}${store}`)}
        isChosen={(store) => store === (managerSelectedStoreId ?? ALLSTORES)}
        emptyText={getText('noStoreResults')}
        onChoose={(store) => {
          dispatch(saveSelectedManagerStoreId(store));
          navigateBack();
        }}
      />
    </BackSheet>
  );
};
