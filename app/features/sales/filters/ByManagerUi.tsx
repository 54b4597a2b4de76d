import { useState } from 'react';
import { navigateBack } from '@/core/navigation';
import { getLoggedInEmpId, getUserType } from '@/core/session';
import { toggled } from '@/core/utils/lists';
import { setDefaultSelectedStoreData, setStoreBeatScreen } from '@/state/employee';
import { useDispatch, useFields } from '@/state/hooks';
import { useRequest } from '@/state/useRequest';
import type { Manager } from '../records';
import { fetchByManagerFilterData, setManagerSelectedOption } from '../state';
import { FilterList } from './FilterList';

const codeOf = ({ employeeCode }: Manager) => employeeCode ?? '';

/** The managers' stores without duplicates, because managers may share some. */
const storesOf = (managers: readonly Manager[]) => [
  ...new Set(managers.flatMap((one) => one.stores ?? []).flatMap(({ storeId }) => storeId ?? [])),
];

/** Filters the figures by manager. */
export const ByManagerUi = () => {
  const dispatch = useDispatch();
  const employeeId = getLoggedInEmpId();
  const request = useRequest(
    'SalesDetailsFilterState',
    'byManagerData',
    () => fetchByManagerFilterData(employeeId, getUserType()),
    [employeeId],
  );
  const { byMangerEmployeeCode } = useFields('SalesDetailsFilterState', 'byMangerEmployeeCode');
  const [marked, setMarked] = useState(byMangerEmployeeCode);

  const markedOf = (shown: readonly Manager[]) =>
    shown.filter((one) => marked.includes(codeOf(one)));
  const apply = (shown: readonly Manager[]) => {
    const managers = markedOf(shown);
    dispatch(setManagerSelectedOption(storesOf(managers), managers.map(codeOf)));
    // Resets the visited store and the home's, which would take precedence.
    dispatch(setStoreBeatScreen(null));
    dispatch(setDefaultSelectedStoreData());
    navigateBack();
  };
  return (
    <FilterList
      isMulti
      kind="ByManager"
      request={request}
      entries={request.data}
      getLabel={({ name }) => name ?? ''}
      getHint={({ role }) => role ?? ''}
      isChosen={(one) => marked.includes(codeOf(one))}
      // After a search only the selected manager stays selected.
      onChoose={(one, isSearching) => {
        const code = codeOf(one);
        setMarked(isSearching ? [code] : toggled(marked, code));
      }}
      isDisable={(shown) => !storesOf(markedOf(shown)).length}
      onApply={apply}
    />
  );
};
