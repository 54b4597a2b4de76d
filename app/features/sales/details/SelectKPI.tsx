import { OptionSheet } from '@/components/sheets/OptionSheet';
import { SalesDetailsScreen } from '@/core/constants/shared';
import { getText } from '@/core/texts';
import { useDispatch, useFields } from '@/state/hooks';
import { selectedKPIScreen } from '../state';

/** The section that the daily dashboard shows. */
export const SelectKPI = () => {
  const dispatch = useDispatch();
  const { selectedScreenName } = useFields('SalesDetailsFilterState', 'selectedScreenName');
  return (
    <OptionSheet
      title={getText('selectKpi')}
      flexValue={1}
      entries={SalesDetailsScreen.salesCardsData}
      getLabel={({ cardName }) => cardName}
      isChosen={({ id }) => id === selectedScreenName.id}
      onChoose={(section) => dispatch(selectedKPIScreen(section))}
    />
  );
};
