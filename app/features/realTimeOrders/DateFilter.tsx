/*
 * Offers the date ranges for either the concerns or the comments and stores the chosen one in the
 * shared state, from which the two lists build their requests. A preset is stored at once and
 * closes the sheet. The entry for picked days leads on to another screen instead: a picker for a
 * single day for concerns, a range calendar for comments.
 */
import dayjs from 'dayjs';
import { useState } from 'react';
import { ChoiceList } from '@/components/inputs/ChoiceList';
import { BackSheet } from '@/components/sheets/BackSheet';
import { useAtTime } from '@/components/useClock';
import { NAVIGATION, navigate, navigateBack, useParams } from '@/core/navigation';
import { getText } from '@/core/texts';
import { getDays } from '@/core/utils/dates';
import { useDispatch, useFields } from '@/state/hooks';
import { getDateRanges } from './filters';
import {
  PICKED_DAYS,
  setFilterByForComments,
  setFilterByForConcerns,
  setSelectedDateConcerns,
} from './state';

/** Selects the days of a list. */
export const DateFilter = () => {
  // Any value other than "Concerns" is treated as the comments list.
  const { from } = useParams('DATE_FILTER');
  const isForConcerns = from === 'Concerns';
  const dispatch = useDispatch();
  const { selectedFilterByConcernsId, selectedFilterByCommentsId, selectedConcernDate } = useFields(
    'realTimeOrdersState',
    'selectedConcernDate',
    'selectedFilterByConcernsId',
    'selectedFilterByCommentsId',
  );
  // The ranges move on with the day.
  useAtTime(getDays);
  // Worked out on each render, so a render caused by the change of day is enough to renew the
  // dates shown.
  const ranges = getDateRanges(isForConcerns ? 'Concerns' : 'Comments');
  // Keeps the old choice marked while the sheet closes.
  const [held] = useState(isForConcerns ? selectedFilterByConcernsId : selectedFilterByCommentsId);

  // The day is stored before the id. The other way round, ConcernsList could meet PICKED_DAYS with
  // the previous day, or with none, and fetch the wrong concerns.
  const pickDay = (day: Date) => {
    dispatch(setSelectedDateConcerns(day));
    dispatch(setFilterByForConcerns(PICKED_DAYS));
    navigateBack();
  };

  const choose = ({ id }: { id: number }) => {
    // PICKED_DAYS isn't stored here, as no day is known yet. Until the next screen yields one, the
    // old filter stays in force.
    if (id !== PICKED_DAYS) {
      dispatch((isForConcerns ? setFilterByForConcerns : setFilterByForComments)(id));
      navigateBack();
    } else if (isForConcerns) {
      // The picker starts from the day picked last, or gets undefined if there was none, and hands
      // its result to pickDay.
      navigate(NAVIGATION.TASK_DATE_PICKER, {
        value: selectedConcernDate ? dayjs(selectedConcernDate).toDate() : undefined,
        onChange: pickDay,
        from: 'realTimeOrders',
      });
    } else {
      navigate(NAVIGATION.DATE_RANGE_FILTER_CALENDAR, { from: 'realTimeOrders' });
    }
  };

  return (
    <BackSheet title={getText('selectDates')} flexValue={2.5}>
      <ChoiceList
        entries={ranges}
        getLabel={({ title }) => title}
        getHint={({ dates }) => dates}
        isChosen={({ id }) => id === held}
        leadsOn={({ id }) => id === PICKED_DAYS}
        onChoose={choose}
      />
    </BackSheet>
  );
};
