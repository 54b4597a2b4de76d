import { useParams } from '@/core/navigation';
import { getStoreID } from '@/core/session';
import { useAppState } from '@/state/hooks';
import { Trend } from './Trend';

/** The trend of a checklist in the current store or all stores. */
export const TrendChart = () => {
  const { item, visitedStore } = useParams('TrendChart');
  const store = useAppState(getStoreID);
  return (
    <Trend
      checklistName={item?.checklistName ?? ''}
      checklistType={item?.checklistType}
      store={visitedStore ?? store ?? ''}
    />
  );
};

/** The trend in one of a manager's stores. */
export const DMTrendChart = () => {
  const { item, checklistName = '', ...rest } = useParams('DMTrendChart');
  return (
    <Trend isOfListedStore checklistName={checklistName} store={item?.storeId ?? ''} {...rest} />
  );
};
