/*
 * Shows the possible durations as a sheet and hands the selected one to the screen that opened it.
 * The caller passes its present value and a callback as navigation parameters, so this screen
 * stores nothing and knows nothing of the form behind it.
 */
import { ChoiceList } from '@/components/inputs/ChoiceList';
import { ScreenContainerHOC } from '@/components/sheets/ScreenContainerHOC';
import { handleRecordUserInteractionForListItem } from '@/core/analytics';
import { getCurrentRouteName, navigateBack, useParams } from '@/core/navigation';
import { getText } from '@/core/texts';
import { convertTohrMinFormat } from '@/core/utils';
import { useChoices } from '@/state/useChoices';
import { fetchDurationListAction } from '../state';
import { OloSheetTitle } from './OloSheetTitle';

/** Selects how long a channel is off, or by how much that is extended. */
export const DurationSelectionScreen = () => {
  const { chosen, onChoose } = useParams('DurationSelectionScreen');
  const durations = useChoices('stopOloState', 'durationList', fetchDurationListAction);

  // The callback gets the plain minutes, such as 90; the formatted label is for display. It runs
  // before the sheet closes and may be absent, in which case the choice just closes the sheet.
  const choose = (minutes: number) => {
    handleRecordUserInteractionForListItem(getCurrentRouteName(), `${minutes} ${getText('mins')}`);
    onChoose?.(minutes);
    navigateBack();
  };

  return (
    <ScreenContainerHOC flexValue={0.4}>
      <OloSheetTitle title={getText('selectDuration')} />
      <ChoiceList
        entries={durations.data}
        request={durations}
        getLabel={({ duration }) => `${convertTohrMinFormat(duration)} ${getText('mins')}`}
        isChosen={({ duration }) => duration === chosen}
        onChoose={({ duration }) => choose(duration)}
      />
    </ScreenContainerHOC>
  );
};
