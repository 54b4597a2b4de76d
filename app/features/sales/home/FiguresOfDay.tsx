import type { ReactElement } from 'react';
import { SalesDetailsScreen } from '@/core/constants/shared';
import type { HomeWidgetProps } from '@/core/home';
import { NAVIGATION } from '@/core/navigation';
import { isEmpty } from '@/core/utils';
import type { Requested } from '@/state/useRequest';
import type { HomeCard } from '../records';
import type { Section } from '../state';
import { Cancelled, Compared, Delivered, Discounted, Sold } from './dayPages';
import { type FiguresPage, PerformanceCard } from './PerformanceCard';
import { SyncLine } from './SyncLine';
import { useDay } from './useDay';

const [SALES, CANCELLATIONS, DELIVERY, DISCOUNTS] = SalesDetailsScreen.salesCardsData;

const toPage = (
  { data, isLoading }: Requested<HomeCard<unknown>>,
  section: Section,
  figures: ReactElement,
): FiguresPage => ({ title: data.cardTitle, isLoading, section, figures });

/** The business day until now. */
export const FiguresOfDay = ({ refresh }: Pick<HomeWidgetProps, 'refresh'>) => {
  const day = useDay();
  const { sales, keyFigures, cancelled, delivered, discounts, riders } = day;
  const refreshAll = () => {
    for (const { reload } of Object.values(day)) reload();
    refresh();
  };
  return (
    <>
      <SyncLine text={sales.data.refreshInfo} onRefresh={refreshAll} />
      <PerformanceCard
        route={NAVIGATION.SALESDETAILS}
        restartsWith={[cancelled.data, delivered.data, discounts.data]}
        pages={[
          toPage(sales, SALES, <Sold {...sales.data} riders={riders.data} />),
          toPage(keyFigures, SALES, <Compared {...keyFigures.data} />),
          ...(isEmpty(cancelled.data)
            ? []
            : [toPage(cancelled, CANCELLATIONS, <Cancelled {...cancelled.data} />)]),
          ...(isEmpty(delivered.data)
            ? []
            : [toPage(delivered, DELIVERY, <Delivered {...delivered.data} />)]),
          // Some brands have none.
          ...(isEmpty(discounts.data) || !DISCOUNTS
            ? []
            : [toPage(discounts, DISCOUNTS, <Discounted {...discounts.data} />)]),
        ]}
      />
    </>
  );
};
