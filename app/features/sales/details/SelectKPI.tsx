import { OptionSheet } from '@/components/sheets/OptionSheet';
import { AggregatedDetailsScreen, SalesDetailsScreen } from '@/core/constants/shared';
import { getText } from '@/core/texts';
import { useDispatch, useFields } from '@/state/hooks';
import { getDailySection, type Section, selectedKPIScreen } from '../state';

interface Props {
  sections: readonly Section[];
  /** Maps the stored section to one that this dashboard has. */
  getShown?: (selected: Section) => Section;
}

const Sections = ({ sections, getShown = (selected) => selected }: Props) => {
  const dispatch = useDispatch();
  const { selectedScreenName } = useFields('SalesDetailsFilterState', 'selectedScreenName');
  return (
    <OptionSheet
      title={getText('selectKpi')}
      flexValue={1}
      entries={sections}
      getLabel={({ cardName }) => cardName}
      isChosen={({ id }) => id === getShown(selectedScreenName).id}
      onChoose={(section) => dispatch(selectedKPIScreen(section))}
    />
  );
};

/** Selects the section of the daily dashboard. */
export const SelectKPI = () => (
  <Sections sections={SalesDetailsScreen.salesCardsData} getShown={getDailySection} />
);

/** Selects the section of the aggregated dashboard. */
export const SelectAggKpi = () => <Sections sections={AggregatedDetailsScreen.salesCardsData} />;
