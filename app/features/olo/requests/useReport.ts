import { getSelectedChannelList } from '@/components/requests/filter';
import { AppConstants } from '@/core/constants';
import { useFields } from '@/state/hooks';
import { useRequest } from '@/state/useRequest';
import { fetchOLOReportAction } from '../state';

/** The requests of the stores, days, durations and channels that are chosen now. */
export const useReport = () => {
  const { employeeDetails, selectedStore } = useFields(
    'homeState',
    'employeeDetails',
    'selectedStore',
  );
  const { selectedDates, selectedDurationList, selectedChannelList } = useFields(
    'OLOReportsState',
    'selectedDates',
    'selectedDurationList',
    'selectedChannelList',
  );
  const stores =
    selectedStore === AppConstants.ALLSTORES ? employeeDetails?.storeId : [selectedStore];
  const channels = getSelectedChannelList(selectedChannelList);
  return useRequest(
    'OLOReportsState',
    'filteredOLORequestList',
    stores && (() => fetchOLOReportAction(stores, selectedDates, selectedDurationList, channels)),
    [stores, selectedDates, selectedDurationList, channels],
    { atFocus: true },
  );
};
