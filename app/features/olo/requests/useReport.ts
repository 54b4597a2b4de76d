import { useMemo } from 'react';
import {
  getEarlierDays,
  getShiftDay,
  hasDays,
  useWithEarlier,
} from '@/components/requests/earlier';
import { getSelectedChannelList } from '@/components/requests/filter';
import { useRunOut } from '@/components/requests/useRunOut';
import { AppConstants } from '@/core/constants';
import { useFields } from '@/state/hooks';
import { useRequest } from '@/state/useRequest';
import { getEnds } from '../rules';
import { fetchOLOReportAction, withEarlier } from '../state';

/** The requests for the current filters. */
export const useReport = () => {
  const { employeeDetails, selectedStore } = useFields(
    'homeState',
    'employeeDetails',
    'selectedStore',
  );
  const { selectedDates, selectedDurationList, selectedChannelList, isOfAllStores } = useFields(
    'OLOReportsState',
    'selectedDates',
    'selectedDurationList',
    'selectedChannelList',
    'isOfAllStores',
  );
  const isAll = isOfAllStores || selectedStore === AppConstants.ALLSTORES;
  const stores = isAll ? employeeDetails?.storeId : [selectedStore];
  const channels = getSelectedChannelList(selectedChannelList);
  const askFor = (storeIds: string[], days: typeof selectedDates) =>
    fetchOLOReportAction(storeIds, days, selectedDurationList, channels);
  const earlierDays = getEarlierDays(stores && stores.length > 1 ? 'month' : 'year');
  const about = [stores, selectedDates, selectedDurationList, channels, getShiftDay()];
  const options = { atFocus: true };
  const [report, earlier] = useWithEarlier(
    useRequest(
      'OLOReportsState',
      'filteredOLORequestList',
      stores && (() => askFor(stores, selectedDates)),
      about,
      options,
    ),
    'OLOReportsState',
    'earlierOLORequestList',
    stores && !hasDays(selectedDates) && [() => askFor(stores, earlierDays)],
    about,
    options,
  );
  const data = useMemo(() => withEarlier(report.data, earlier), [report.data, earlier]);
  useRunOut(getEnds(data.APPROVED), report);
  return { ...report, data };
};
