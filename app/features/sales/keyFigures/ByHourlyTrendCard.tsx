import { useState } from 'react';
import { TextWithArrow } from '@/components/buttons/TextWithArrow';
import { CardTitle } from '@/components/dashboards/CardTitle';
import { FiguresCard, type Shown } from '@/components/dashboards/FiguresCard';
import type { HourlyTrend } from '@/components/dashboards/records';
import { NAVIGATION, navigate } from '@/core/navigation';
import { getText } from '@/core/texts';
import { HourlyTrendGraph } from '../cards/HourlyTrendGraph';
import { TimeSlotTabs } from '../cards/TimeSlotTabs';

const Trend = ({ trend }: { trend: HourlyTrend }) => {
  const [selected, setSelected] = useState(0);
  const slots = trend.hourlyTrendData?.[0]?.hoursTrendData ?? [];
  const slot = slots[selected];
  const openTrend = () =>
    navigate(NAVIGATION.HOURLYTRENDPOPUP, {
      rightDropDown: true,
      isOthers: false,
      relatedData: trend,
    });
  return (
    <>
      <CardTitle
        title={trend.title}
        remark={slot?.unitsValue}
        aside={<TextWithArrow dynamicText={getText('viewTrends')} handleNavigation={openTrend} />}
      />
      <TimeSlotTabs tabsData={slots} selectedId={selected} onTabSelect={setSelected} />
      {slot ? <HourlyTrendGraph hourlyData={slot.salesData?.[0]} onPress={openTrend} /> : null}
    </>
  );
};

/** Hourly sales. New figures start with the first part of the day. */
export const ByHourlyTrendCard = (shown: Shown<HourlyTrend>) => (
  <FiguresCard {...shown} emptyText={getText('noHourlyTrends')}>
    {(trend) => <Trend trend={trend} />}
  </FiguresCard>
);
