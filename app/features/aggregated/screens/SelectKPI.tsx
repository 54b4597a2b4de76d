/*
 * Lets people choose the section of the dashboard from a sheet, using the same list of sections
 * that the home cards draw on, and stores the choice.
 */
import { OptionSheet } from '@/components/sheets/OptionSheet';
import { AggregatedDetailsScreen } from '@/core/constants/shared';
import { getText } from '@/core/texts';
import { selectedKPIScreen } from '@/features/sales/state';
import { useDispatch, useFields } from '@/state/hooks';

/** The section that the aggregated dashboard shows. */
export const SelectKPI = () => {
  const dispatch = useDispatch();
  // The chosen entry is found by its id, not by object identity. While no section is stored, the
  // id is undefined.
  const { selectedScreenName } = useFields('SalesDetailsFilterState', 'selectedScreenName');
  return (
    <OptionSheet
      title={getText('selectKpi')}
      flexValue={1}
      entries={AggregatedDetailsScreen.salesCardsData}
      getLabel={({ cardName }) => cardName}
      isChosen={({ id }) => id === selectedScreenName?.id}
      onChoose={(section) => dispatch(selectedKPIScreen(section))}
    />
  );
};
