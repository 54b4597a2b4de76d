import { useState } from 'react';
import { GroupTabs } from '@/components/dashboards/GroupTabs';
import type { Headline, RiderStats } from '@/components/dashboards/records';
import { getText } from '@/core/texts';
import { HeadlineFigures } from '../cards/DetailsSalesCard';

interface Props {
  /** The first entry is the total. */
  cardData?: Headline[] | null;
  riderData: RiderStats;
}

/** For these entries the share of the total is shown. */
const PARTS: (string | null | undefined)[] = [getText('delivery'), getText('nonDelivery')];

const UNKNOWN: Headline = { salesToday: '-', ordersToday: '-' };

/** The day's sales and the progress towards the target. */
export const TodaySales = ({ cardData, riderData }: Props) => {
  const [selected, setSelected] = useState(0);
  const groups = cardData ?? [];
  const index = groups[selected] ? selected : 0;
  const isPart = PARTS.includes(groups[index]?.key);
  return (
    <>
      <GroupTabs names={groups.map(({ key }) => key)} selected={index} onSelect={setSelected} />
      <HeadlineFigures
        card={{ ...UNKNOWN, ...groups[index] }}
        type={getText('Orders')}
        progressText={getText(isPart ? 'ofSales' : 'target').toLowerCase()}
        riderData={riderData}
        isPart={isPart}
      />
    </>
  );
};
