import { getEarlierDays, getShiftDay, hasDays } from '@/components/requests/earlier';
import { getSelectedChannelList } from '@/components/requests/filter';
import { useRunOut } from '@/components/requests/useRunOut';
import { AppConstants } from '@/core/constants';
import { useFields } from '@/state/hooks';
import { useRequest } from '@/state/useRequest';
import { getEnds } from '../report';
import { fetchOLOReportAction } from '../state';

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
  const ask = (storeIds: string[]) => {
    const askFor = (days: typeof selectedDates) =>
      fetchOLOReportAction(storeIds, days, selectedDurationList, channels);
    const report = askFor(selectedDates);
    if (hasDays(selectedDates)) return report;
    const days = getEarlierDays(storeIds.length > 1 ? 'month' : 'year');
    return { ...report, earlier: [askFor(days)] };
  };
  const report = useRequest(
    'OLOReportsState',
    'filteredOLORequestList',
    stores && (() => ask(stores)),
    [stores, selectedDates, selectedDurationList, channels, getShiftDay()],
    { atFocus: true },
  );
  useRunOut(getEnds(report.data.APPROVED), report);
  return report;
};
