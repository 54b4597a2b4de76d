import { useOffer } from '@/components/recipients/offer';
import { useRequest } from '@/state/useRequest';
import { fetchGdmForStore } from '../state';

/** Those people of a visited store who may get tasks from the signed-in employee. */
export const useStaff = (storeIds: string[] | undefined) => {
  const { roles } = useOffer();
  const ask = storeIds && roles.length > 0 && (() => fetchGdmForStore({ roles, storeIds }));
  return useRequest('taskManagerState', 'storeGdmData', ask, [storeIds, roles]);
};
