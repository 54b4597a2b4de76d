import { type ReactElement, useState } from 'react';
import { SalesDetailsScreen } from '@/core/constants/shared';
import type { HomeWidgetProps } from '@/core/homeParts';
import { NAVIGATION } from '@/core/navigation';
import { getText } from '@/core/texts';
import { isEmpty } from '@/core/utils';
import { useAppState } from '@/state/hooks';
import type { Requested } from '@/state/useRequest';
import type { HomeCard } from '../records';
import { ridersOf, type Section } from '../state';
import { Cancelled, Compared, Delivered, Discounted, Sold } from './dayPages';
import { type FiguresPage, PerformanceCard } from './PerformanceCard';
import { SyncLine } from './SyncLine';
import { useDay } from './useDay';

const [SALES, CANCELLATIONS, DELIVERY, DISCOUNTS] = SalesDetailsScreen.salesCardsData;

const toPage = (
  request: Requested<HomeCard<unknown>>,
  section: Section,
  figures: ReactElement,
): FiguresPage => ({
  title: request.data.cardTitle,
  request,
  entries: request.data.cardData,
  section,
  figures,
});

/** Shown only if it has data or has failed to load. */
const toExtraPage = (...[request, section, figures]: Parameters<typeof toPage>) =>
  isEmpty(request.data) && isEmpty(request.error) ? null : toPage(request, section, figures);

/** Figures of the current business day. */
export const FiguresOfDay = ({ refresh }: Pick<HomeWidgetProps, 'refresh'>) => {
  const day = useDay();
  const { sales, keyFigures, cancelled, delivered, discounts, riders } = day;
  const store = useAppState(({ homeState }) => homeState.selectedStore);
  const [refreshes, setRefreshes] = useState(0);
  const refreshAll = () => {
    setRefreshes(refreshes + 1);
    for (const { reload } of Object.values(day)) reload();
    refresh();
  };
  return (
    <>
      <SyncLine isLoading={sales.isLoading} text={sales.data.refreshInfo} onRefresh={refreshAll} />
      <PerformanceCard
        // Returns to the first page right away, not only when the answers arrive.
        key={`${store} ${refreshes}`}
        route={NAVIGATION.SALESDETAILS}
        pages={[
          toPage(sales, SALES, <Sold {...sales.data} riders={ridersOf(riders)} />),
          {
            ...toPage(keyFigures, SALES, <Compared {...keyFigures.data} />),
            title: keyFigures.data.cardTitle || getText('keyFigure'),
          },
          toExtraPage(cancelled, CANCELLATIONS, <Cancelled {...cancelled.data} />),
          toExtraPage(delivered, DELIVERY, <Delivered {...delivered.data} />),
          // Not available for all brands.
          DISCOUNTS && toExtraPage(discounts, DISCOUNTS, <Discounted {...discounts.data} />),
        ]}
      />
    </>
  );
};
