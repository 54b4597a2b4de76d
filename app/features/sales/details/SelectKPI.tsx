import { OptionSheet } from '@/components/sheets/OptionSheet';
import { AggregatedDetailsScreen, SalesDetailsScreen } from '@/core/constants/shared';
import { getText } from '@/core/texts';
import { useDispatch, useFields } from '@/state/hooks';
import { type Section, selectedKPIScreen } from '../state';

const Sections = ({ sections }: { sections: readonly Section[] }) => {
  const dispatch = useDispatch();
  const { selectedScreenName } = useFields('SalesDetailsFilterState', 'selectedScreenName');
  return (
    <OptionSheet
      title={getText('selectKpi')}
      flexValue={1}
      entries={sections}
      getLabel={({ cardName }) => cardName}
      isChosen={({ id }) => id === selectedScreenName.id}
      onChoose={(section) => dispatch(selectedKPIScreen(section))}
    />
  );
};

/** The section that the daily dashboard shows. */
export const SelectKPI = () => <Sections sections={SalesDetailsScreen.salesCardsData} />;

/** The same of the aggregated dashboard. */
export const SelectAggKpi = () => <Sections sections={AggregatedDetailsScreen.salesCardsData} />;
