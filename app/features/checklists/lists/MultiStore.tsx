import { useState } from 'react';
import { Nothing } from '@/components/lists/Answer';
import { ScreenContainerHOC } from '@/components/sheets/ScreenContainerHOC';
import { StoreList } from '@/components/stores/StoreList';
import { useParams } from '@/core/navigation';
import { getStoreID } from '@/core/session';
import { getText } from '@/core/texts';
import { isEmpty } from '@/core/utils';
import { showAlert } from '@/platform/alert';
import { useAppState } from '@/state/hooks';
import { useRequest } from '@/state/useRequest';
import { Header } from '../Header';
import { getStartDate } from '../rules';
import { fetchStoreList, useStoreIds } from '../state';
import { useOpening } from './useOpening';

const askWhetherToResume = (resume: () => void) =>
  showAlert(
    getText('appName'),
    getText('resumeChecklistConfirmationText'),
    [
      { text: getText('Cancel'), style: 'cancel' },
      { text: getText('resume'), onPress: resume },
    ],
    { cancelable: false },
  );

/** Selects the store of a checklist if all stores are selected. */
export const MultiStore = () => {
  const { item, locationDetails: place } = useParams('SelectStore');
  const current = useAppState(getStoreID);
  const storeIds = useStoreIds();
  const { checklistName = '', startDate, partialStores } = item ?? {};
  const date = getStartDate(startDate);
  const request = useRequest(
    'ChecklistState',
    'storeList',
    () => checklistName && fetchStoreList(checklistName, date, storeIds),
    [checklistName, date, ...storeIds],
  );
  const { open, isBusy } = useOpening();
  const [selected, setSelected] = useState<string>();

  const select = (storeId: string) => {
    if (!item || isBusy) return;
    const fill = (isResumed: boolean) => {
      setSelected(storeId);
      open({ item, storeId, isResumed, place, isStep: true });
    };
    if (partialStores?.includes(storeId)) askWhetherToResume(() => fill(true));
    else fill(false);
  };

  const isWaiting = request.isLoading || isBusy;
  const isComing = isWaiting || !isEmpty(request.error);
  return (
    <ScreenContainerHOC flexValue={0.15}>
      <Header title={getText('selectStore')} locationCode={current} />
      <StoreList
        stores={isComing ? [] : (request.data.notCompletedList?.stores ?? [])}
        marked={selected}
        onPress={({ storeId }) => select(storeId)}
        searchLabel={getText('search_store_name')}
        title={getText('select_Store')}
        empty={isComing ? <Nothing request={{ ...request, isLoading: isWaiting }} /> : undefined}
        testID="selectStore"
      />
    </ScreenContainerHOC>
  );
};
