import { useFields } from '@/state/hooks';
import { useRequest } from '@/state/useRequest';
import { fetchReasonListForRainModeRequest } from '../state';

/** Loads the reasons once. If that fails, the next screen that needs them tries again. */
export const useReasons = () => {
  const { reasonsList } = useFields('rainModeState', 'reasonsList');
  const ask = reasonsList.length === 0 && fetchReasonListForRainModeRequest;
  const { isLoading } = useRequest('rainModeState', 'reasonsList', ask, []);
  return { reasonsList, isLoading };
};
