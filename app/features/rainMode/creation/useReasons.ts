import { useFields } from '@/state/hooks';
import { useRequest } from '@/state/useRequest';
import { fetchReasonListForRainModeRequest } from '../state';

/** The listed reasons: asked for until they are there once. */
export const useReasons = () => {
  const { reasonsList } = useFields('rainModeState', 'reasonsList');
  const isMissing = reasonsList.length === 0;
  return useRequest(
    'rainModeState',
    'reasonsList',
    isMissing && fetchReasonListForRainModeRequest,
    [],
  );
};
