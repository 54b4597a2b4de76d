/*
 * Lets the user narrow the request list by channel and duration. The selected chips are local
 * copies of the stored filter and reach the store when the user applies them, so leaving the sheet
 * changes nothing there. The selected store is different: it is read live from the app state and
 * compared on applying with the one from the first render.
 */
import { useState } from 'react';
import { allChannel } from '@/components/requests/filter';
import { ReportFilter, useChoosesStore } from '@/components/requests/ReportFilter';
import { AppConstants } from '@/core/constants';
import { getStoreID } from '@/core/session';
import { getText } from '@/core/texts';
import { getStoreList } from '@/core/utils';
import { useAppState, useDispatch, useFields } from '@/state/hooks';
import { useRequest } from '@/state/useRequest';
import {
  fetchChannelsToFilter,
  fetchDurationsToFilter,
  followChosenStore,
  setFilterAction,
} from '../state';

/** The filters of the request list. */
export const Filter = () => {
  const dispatch = useDispatch();
  const choosesStore = useChoosesStore();
  const { userType, employeeDetails } = useFields('homeState', 'userType', 'employeeDetails');
  const filter = useFields('OLOReportsState', 'selectedChannelList', 'selectedDurationList');
  const store = useAppState(getStoreID) ?? '';
  // useState without a setter keeps the value of the first render, while store follows the app
  // state.
  const [storeBefore] = useState(store);
  const [channels, setChannels] = useState(filter.selectedChannelList);
  const [duration, setDuration] = useState(filter.selectedDurationList);

  // A DYDM with a selected store gets the channels of that store alone. Other roles, and a DYDM
  // without a store, get those of the whole store list.
  const stores =
    userType === AppConstants.DYDM && store ? [store] : getStoreList(employeeDetails, userType);
  const offeredChannels = useRequest(
    'OLOReportsState',
    'channelList',
    () => fetchChannelsToFilter(stores),
    [stores],
  );
  const offeredDurations = useRequest(
    'OLOReportsState',
    'durationList',
    fetchDurationsToFilter,
    [],
  );

  return (
    <ReportFilter
      store={choosesStore ? store : undefined}
      choices={[
        {
          title: getText('Channel'),
          chips: offeredChannels.data,
          request: offeredChannels,
          selected: channels,
          // The new selection depends on the pressed chip and the present ones, so allChannel
          // receives both.
          onPress: (channel) => setChannels(allChannel(channel, channels)),
        },
        {
          title: getText('Duration'),
          chips: offeredDurations.data,
          request: offeredDurations,
          selected: duration ? [duration] : [],
          // One duration at most: pressing the selected chip again clears it to null, pressing
          // another replaces it.
          onPress: (label) => setDuration(label === duration ? null : label),
        },
      ]}
      onApply={() => {
        dispatch(setFilterAction(channels, duration));
        // Going from store A to B and back to A before applying counts as no change, so this step
        // is skipped.
        if (store !== storeBefore) dispatch(followChosenStore());
      }}
      feature={AppConstants.INV_CHANNEL_OLO}
    />
  );
};
