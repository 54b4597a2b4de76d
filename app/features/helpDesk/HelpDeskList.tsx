import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { CsatHeader } from '@/components/headers/CsatHeader';
import { CustomTabs } from '@/components/lists/CustomTabs';
import { useBackButton } from '@/components/useBackButton';
import { helpDesk } from '@/core/constants/shared';
import { navigateHome } from '@/core/navigation';
import { getText } from '@/core/texts';
import { colors } from '@/core/theme';
import { TicketList } from './TicketList';

const TABS = [helpDesk.msDynamicsTabName, helpDesk.zephTabName] as const;

/** The tickets of a store, by system. */
export const HelpDeskList = () => {
  const { top } = useSafeAreaInsets();
  const [tab, setTab] = useState<string>(TABS[0]);
  useBackButton(navigateHome);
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
