import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { CText } from '@/components/CText';
import { CardTitle } from '@/components/dashboards/CardTitle';
import { FiguresCard } from '@/components/dashboards/FiguresCard';
import { OpenArrow } from '@/components/dashboards/OpenArrow';
import { Syncing } from '@/components/dashboards/Syncing';
import { Touchable } from '@/components/Touchable';
import { AggregatedDetailsScreen } from '@/core/constants/shared';
import { NAVIGATION, navigate } from '@/core/navigation';
import { getText } from '@/core/texts';
import { colors } from '@/core/theme';
import { roundToOnePosition } from '@/core/utils/figures';
import { startDashboard } from '@/features/sales/state';
import { useDispatch } from '@/state/hooks';
import type { Requested } from '@/state/useRequest';
import { FigureRow } from '../cards/FigureRow';
import type { PeriodFigures, TotalSales } from '../records';

const Groups = ({ groups }: { groups: readonly PeriodFigures[] }) => {
  const [selected, setSelected] = useState(0);
  const group = groups[selected] ?? groups[0];
  return (
    <>
      <View role="tablist" style={styles.tabs}>
        {groups.map(({ label }, index) => (
          <Touchable
            key={index}
            testID={`tabTestId-${index}`}
            role="tab"
            aria-selected={index === selected}
            onPress={() => setSelected(index)}
            style={[styles.tab, index === selected && styles.selected]}
          >
            <CText
              look="caption"
              color={index === selected ? colors.white : undefined}
              textMessage={label}
              numberOfLines={1}
            />
          </Touchable>
        ))}
      </View>
      <FigureRow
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
      <FigureRow
        figures={[
          { value: group.salesYTD, caption: 'YTD' },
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

/** The sales of the month and of the year, by groups of them; leads to the dashboard. */
export const AggregatedTopSales = ({ request }: { request: Requested<TotalSales> }) => {
  const dispatch = useDispatch();
  const { label = getText('totalSales'), details } = request.data;
  const open = () => {
    const [section] = AggregatedDetailsScreen.salesCardsData;
    for (const action of startDashboard(section)) dispatch(action);
    navigate(NAVIGATION.AGGREGATEDSALESDETAILS);
  };
  return (
    <>
      <CardTitle title={label} aside={<OpenArrow name={label ?? ''} onPress={open} />} />
      <FiguresCard
        request={request}
        data={details}
        emptyText={getText('noDataForDate')}
        loader={<Syncing />}
      >
        {(groups) => <Groups groups={groups} />}
      </FiguresCard>
    </>
  );
};

const styles = StyleSheet.create({
  tabs: { flexDirection: 'row', flexWrap: 'wrap' },
  tab: {
    width: '33%',
    minHeight: 44,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 6,
  },
  selected: { backgroundColor: colors.blackColor },
});
