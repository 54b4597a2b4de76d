/*
 * Offers the entries passed as navigation parameters and hands the chosen one back through the
 * `onSelect` callback; it stores nothing itself.
 */
import { ChoiceList } from '@/components/inputs/ChoiceList';
import { BackSheet } from '@/components/sheets/BackSheet';
import { STOREINCENTIVES } from '@/core/constants/shared';
import { navigateBack, useParams } from '@/core/navigation';
import { getText } from '@/core/texts';

/** Selects a region, circle or cluster. */
export const FiltersListScreen = () => {
  const { title = '', key = '', data = [], onSelect } = useParams('INCENTIVES_FILTER_LIST_SCREEN');
  return (
    <BackSheet testID="backButton" title={`${getText('select')} ${title}`} flexValue={0.5}>
      <ChoiceList
        isTinted
        entries={data}
        getLabel={(entry) => entry[key] ?? ''}
        isChosen={(entry) => entry[key] === STOREINCENTIVES.ALL_PREFIX + title}
        onChoose={(entry) => {
          // The callback gets the whole entry, not just its label, and runs before the screen
          // closes.
          onSelect?.(entry);
          navigateBack();
        }}
      />
    </BackSheet>
  );
};
