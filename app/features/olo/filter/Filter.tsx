import { type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { CButton } from '@/components/buttons/CButton';
import { CText } from '@/components/CText';
import { BackTitle } from '@/components/headers/BackTitle';
import { Chips } from '@/components/inputs/Chips';
import { SelectionPressBar } from '@/components/inputs/SelectionPressBar';
import { ScrollScreenContainerHOC } from '@/components/sheets/ScrollScreenContainerHOC';
import { handleRecordUserInteractionForButtonClick, recordClick } from '@/core/analytics';
import { AppConstants } from '@/core/constants';
import { NAVIGATION, navigate, navigateBack } from '@/core/navigation';
import { getStoreID } from '@/core/session';
import { getText, type TextKey } from '@/core/texts';
import { getStoreList } from '@/core/utils';
import { useAppState, useDispatch, useFields } from '@/state/hooks';
import { useRequest } from '@/state/useRequest';
import { allChannel } from '../report';
import { fetchChannelsToFilter, fetchDurationsToFilter, setFilterAction } from '../state';

const { DM, DYDM, CORPORATE, INV_CHANNEL_OLO: OLO } = AppConstants;

const Part = ({ title, children }: { title: TextKey; children: ReactNode }) => (
  <View style={styles.part}>
    <CText look="subtitle" role="heading" textMessage={getText(title)} />
    {children}
  </View>
);

/** What the list of requests is narrowed to. Nothing changes before "Apply Filter". */
export const Filter = () => {
  const dispatch = useDispatch();
  const { userType, employeeDetails } = useFields('homeState', 'userType', 'employeeDetails');
  const filter = useFields('OLOReportsState', 'selectedChannelList', 'selectedDurationList');
  const store = useAppState((state) => state.OLOReportsState.selectedStore || getStoreID());
  const [channels, setChannels] = useState(filter.selectedChannelList);
  const [duration, setDuration] = useState(filter.selectedDurationList);

  const stores = userType === DYDM && store ? [store] : getStoreList(employeeDetails, userType);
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

  const pressChannel = (channel: string) => {
    recordClick(channel, OLO);
    setChannels(allChannel(channel, channels));
  };
  const pressDuration = (label: string) => {
    recordClick(label, OLO);
    setDuration(label === duration ? null : label);
  };
  const apply = () => {
    dispatch(setFilterAction(channels, duration));
    handleRecordUserInteractionForButtonClick(getText('filterBy'), getText('ApplyFilter'), OLO);
    navigateBack();
  };
  const back = () => {
    recordClick(getText('Back'), OLO);
    navigateBack();
  };
  const chooseStore = () => {
    recordClick(store ?? getText('select'), OLO);
    navigate(NAVIGATION.STORE_SELECTION, { userType });
  };

  return (
    <ScrollScreenContainerHOC>
      <View style={styles.sheet}>
        <BackTitle title={getText('filterBy')} onPress={back} />
        {userType === DM || userType === CORPORATE ? (
          <Part title="store">
            <SelectionPressBar
              testID="storeField"
              value={store}
              placeholderText={getText('select')}
              action={chooseStore}
            />
          </Part>
        ) : null}
        <Part title="Channel">
          <Chips chips={offeredChannels.data} selected={channels} onPress={pressChannel} />
        </Part>
        <Part title="Duration">
          <Chips
            chips={offeredDurations.data}
            selected={duration ? [duration] : []}
            onPress={pressDuration}
          />
        </Part>
        <CButton
          testID="applyFilterBtn"
          buttonText={getText('ApplyFilter')}
          onButtonClick={apply}
          buttonStyle={styles.button}
        />
      </View>
    </ScrollScreenContainerHOC>
  );
};

const styles = StyleSheet.create({
  sheet: { gap: 20, padding: 20, paddingTop: 8 },
  part: { gap: 10 },
  button: { height: 48, marginTop: 0, borderRadius: 8 },
});
