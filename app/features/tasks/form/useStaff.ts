import { useOffer } from '@/components/recipients/offer';
import { useRequest } from '@/state/useRequest';
import { fetchGdmForStore } from '../state';

/** The people of a visited store who can receive tasks from the employee. */
export const useStaff = (storeIds: string[] | undefined) => {
  const { roles } = useOffer();
  const ask = storeIds && roles.length > 0 && (() => fetchGdmForStore({ roles, storeIds }));
  return useRequest('taskManagerState', 'storeGdmData', ask, [storeIds, roles]);
};
