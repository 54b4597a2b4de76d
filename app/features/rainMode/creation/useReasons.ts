import { useFields } from '@/state/hooks';
import { useChoices } from '@/state/useChoices';
import { fetchReasonListForRainModeRequest } from '../state';

/** Loads the reasons once. */
export const useReasons = () => {
  const { reasonsList } = useFields('rainModeState', 'reasonsList');
  const ask = reasonsList.length > 0 ? '' : fetchReasonListForRainModeRequest;
  const { isLoading } = useChoices('rainModeState', 'reasonsList', ask);
  return { reasonsList, isLoading };
};
