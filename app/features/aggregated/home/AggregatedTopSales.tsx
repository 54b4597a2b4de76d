/*
 * Shows the sales of one group at a time on a home card, with tabs to switch between the groups.
 * The request passed in supplies both the title and the groups, so nothing is fetched here. The
 * selected tab lives in local state and doesn't touch the store. Opening the card does: it puts a
 * section into the store first and then navigates.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { FigureBox } from '@/components/dashboards/FigureBox';
import { GroupTabs } from '@/components/dashboards/GroupTabs';
import { SideCard } from '@/components/dashboards/SideCard';
import { AggregatedDetailsScreen } from '@/core/constants/shared';
import { NAVIGATION, navigate } from '@/core/navigation';
import { getText } from '@/core/texts';
import { roundToOnePosition } from '@/core/utils/figures';
import { startDashboard } from '@/features/sales/state';
import { useDispatch } from '@/state/hooks';
import type { Requested } from '@/state/useRequest';
import type { PeriodFigures, TotalSales } from '@/state/year';

const Groups = ({ groups }: { groups: readonly PeriodFigures[] }) => {
  const [selected, setSelected] = useState(0);
  // The selected index outlives a new answer. If tab 2 was selected and the next answer holds two
  // groups, `groups[2]` is undefined and the first group is shown. An empty list has no first
  // group either, so the figures below need at least one group.
  const group = groups[selected] ?? groups[0];
  return (
    <>
      <GroupTabs
        names={groups.map(({ label }) => label)}
        selected={selected}
        onSelect={setSelected}
      />
      <FigureBox
        style={styles.box}
        figures={[
          { value: group.salesMTD, caption: 'MTD' },
          {
            value: roundToOnePosition(group.varianceLMTD),
            caption: 'LMTD',
            color: group.varianceLMTDColor,
          },
          {
            value: roundToOnePosition(group.varianceLYSM),
            caption: 'LYSM',
            color: group.varianceLYSMColor,
          },
        ]}
      />
      <FigureBox
        style={styles.box}
        figures={[
          { value: group.salesYTD, caption: 'YTD' },
          null,
          {
            value: roundToOnePosition(group.varianceLYTD),
            caption: 'LYTD',
            color: group.varianceLYTDColor,
          },
        ]}
      />
    </>
  );
};

/** Monthly and yearly sales by group. A tap opens the dashboard. */
export const AggregatedTopSales = ({ request }: { request: Requested<TotalSales> }) => {
  const dispatch = useDispatch();
  // The default title replaces an undefined label but not null, which is why null is turned into
  // an empty string below.
  const { label = getText('totalSales'), details } = request.data;
  const open = () => {
    const [section] = AggregatedDetailsScreen.salesCardsData;
    // The actions are dispatched in their given order and before navigating, so the dashboard
    // opens with the section already chosen.
    for (const action of startDashboard(section)) dispatch(action);
    navigate(NAVIGATION.AGGREGATEDSALESDETAILS);
  };
  return (
    <SideCard title={label ?? ''} onOpen={open} request={request} data={details}>
      <Groups groups={details ?? []} />
    </SideCard>
  );
};

const styles = StyleSheet.create({ box: { marginTop: 8 } });
