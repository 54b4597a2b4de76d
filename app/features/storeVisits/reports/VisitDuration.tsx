import { OptionSheet } from '@/components/sheets/OptionSheet';
import { isIOS, visitDuration } from '@/core/constants/shared';
import { getText } from '@/core/texts';
import { useAppState, useDispatch } from '@/state/hooks';
import { setSelectedVisitDuration } from '../state';
import { getVisitPeriod } from './period';

/** Selects the period for all views of visits. */
export const VisitDuration = () => {
  const dispatch = useDispatch();
  const { id: chosen } = useAppState(getVisitPeriod);
  return (
    <OptionSheet
      title={getText('selectDuration')}
      flexValue={isIOS ? 1.8 : 1.6}
      entries={visitDuration.durationData}
      getLabel={({ name }) => name}
      isChosen={({ id }) => id === chosen}
      onChoose={(period) => dispatch(setSelectedVisitDuration(period))}
    />
  );
};
