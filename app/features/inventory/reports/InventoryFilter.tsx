import { useState } from 'react';
import { allChannel } from '@/components/requests/filter';
import { ReportFilter, useChoosesStore } from '@/components/requests/ReportFilter';
import { feature } from '@/core/analytics';
import { AppConstants } from '@/core/constants';
import { INVENTOR_DURATIONS_LIST as DURATIONS } from '@/core/constants/shared';
import { getLoggedInEmpId, getStoreID } from '@/core/session';
import { getText } from '@/core/texts';
import { useAppState, useDispatch, useFields } from '@/state/hooks';
import { useChoices } from '@/state/useChoices';
import { fetchCategoryList, followChosenStore, setFilterAction } from '../state';
import { useOneStore } from './useReport';

/** The filters of the report. */
export const InventoryFilter = () => {
  const dispatch = useDispatch();
  const choosesStore = useChoosesStore() && !useOneStore();
  const store = useAppState(getStoreID) ?? '';
  const [storeBefore] = useState(store);
  const shownStore = store === AppConstants.ALLSTORES ? '' : store;
  const filter = useFields('InventoryReportState', 'selectedChannelList', 'selectedDurationList');
  const [categories, setCategories] = useState(filter.selectedChannelList);
  const [duration, setDuration] = useState(filter.selectedDurationList);
  const offered = useChoices('InventoryReportState', 'categoryList', fetchCategoryList, [
    getLoggedInEmpId(),
  ]);

  const chooseDuration = (label: string) =>
    setDuration(
      (label !== duration?.label && DURATIONS.find((range) => range.label === label)) || null,
    );

  return (
    <ReportFilter
      store={choosesStore ? shownStore : undefined}
      choices={[
        {
          title: getText('Category'),
          chips: offered.data,
          request: offered,
          selected: categories,
          onPress: (category) => setCategories(allChannel(category, categories)),
        },
        {
          title: getText('Duration'),
          chips: DURATIONS.map(({ label }) => label),
          selected: duration ? [duration.label] : [],
          onPress: chooseDuration,
        },
      ]}
      onApply={() => {
        dispatch(setFilterAction(categories, duration));
        if (store !== storeBefore) dispatch(followChosenStore());
      }}
      feature={feature.inventory}
    />
  );
};
