import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { CsatHeader } from '@/components/headers/CsatHeader';
import { CustomTabs } from '@/components/lists/CustomTabs';
import { Screen } from '@/components/Screen';
import { useBackButton } from '@/components/useBackButton';
import { helpDesk } from '@/core/constants/shared';
import { navigateHome, useParams } from '@/core/navigation';
import { getText } from '@/core/texts';
import { TicketList } from './TicketList';

const TABS = [helpDesk.msDynamicsTabName, helpDesk.zephTabName] as const;

const Tickets = ({ first = TABS[0] }: { first?: string }) => {
  const [tab, setTab] = useState(first);
  useBackButton(navigateHome);
  return (
    <Screen>
      <CsatHeader upperText={getText('helpdeskTitle')} from={helpDesk.navName} />
      <View style={styles.tabs}>
        <CustomTabs tabs={TABS} selectedTab={tab} handleTabPress={setTab} />
      </View>
      <TicketList key={tab} system={tab === helpDesk.zephTabName ? 'zeph' : 'dynamics'} />
    </Screen>
  );
};

/** The tickets of a store, by system. */
export const HelpDeskList = () => {
  const { openedAt, tab } = useParams('HELP_DESK_LIST');
  return <Tickets key={openedAt} first={tab} />;
};

const styles = StyleSheet.create({
  tabs: { marginVertical: 12, paddingHorizontal: 16 },
});
