import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { CsatHeader } from '@/components/headers/CsatHeader';
import { CustomTabs } from '@/components/lists/CustomTabs';
import { helpDesk } from '@/core/constants/shared';
import { NAVIGATION, navigate } from '@/core/navigation';
import { getText } from '@/core/texts';
import { colors } from '@/core/theme';
import { onHardwareBack } from '@/platform/hardwareBack';
import { TicketList } from './TicketList';

const TABS = [helpDesk.msDynamicsTabName, helpDesk.zephTabName] as const;

const goHome = () => {
  navigate(NAVIGATION.HOME2);
  return true;
};

/** The tickets of a store, by system. */
export const HelpDeskList = () => {
  const { top } = useSafeAreaInsets();
  const [tab, setTab] = useState<string>(TABS[0]);
  useFocusEffect(useCallback(() => onHardwareBack(goHome), []));
  return (
    <View style={[styles.screen, { paddingTop: top }]}>
      <CsatHeader upperText={getText('helpdeskTitle')} from={helpDesk.navName} />
      <View style={styles.tabs}>
        <CustomTabs tabs={TABS} selectedTab={tab} handleTabPress={setTab} />
      </View>
      <TicketList key={tab} system={tab === helpDesk.zephTabName ? 'zeph' : 'dynamics'} />
    </View>
  );
};

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.lightWhite },
  tabs: { marginVertical: 12, paddingHorizontal: 16 },
});
