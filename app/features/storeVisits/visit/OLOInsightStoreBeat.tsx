/*
 * Shows one store's online-order insight for a chosen period. The store comes from the route's
 * parameters and the period from local state; together they make the request, whose answer arrives
 * through the `storeBeatState` slice. That slice waits two seconds before it asks the server, so a
 * change of period takes at least that long to show new figures.
 */
import { useState } from 'react';
import { InsightsSheet } from '@/components/insights/InsightsSheet';
import { PERIODS } from '@/components/insights/periods';
import { tabOLOInsightKeys } from '@/core/constants/shared';
import { useParams } from '@/core/navigation';
import { getText } from '@/core/texts';
import { Images } from '@/core/theme';
import { useRequest } from '@/state/useRequest';
import { fetchOLORevampInsightAction } from '../state';

/** How long the store's channels were off, and the number of requests. */
export const OLOInsightStoreBeat = () => {
  const storeId = useParams('VisitOloInsight').storeData?.storeId;
  const [period, setPeriod] = useState(PERIODS[0]);
  const start = tabOLOInsightKeys[period.index];
  // Without a store id the second argument is falsy instead of a function, so there is nothing to
  // send.
  const request = useRequest(
    'storeBeatState',
    'oloInsightDataStoreBeat',
    storeId && (() => fetchOLORevampInsightAction({ storeId, start })),
    [storeId, start],
    { atFocus: true },
  );
  // Until an answer is there, `data` is an empty object and both values show a dash. Zero is a
  // real value: 0 hours gives "0hrs".
  const { closedDurationInHours: hours, offRequests } = request.data;
  return (
    <InsightsSheet
      title={getText('oloInsight')}
      period={period}
      onSelect={setPeriod}
      request={request}
      off={{
        icon: Images.olo_revamp.turnOffIcon,
        value: hours === undefined ? '–' : `${hours}hrs`,
        label: getText('durationOffText'),
      }}
      requests={{
        icon: Images.storeBeat.tickGreenBg,
        value: offRequests ?? '–',
        label: getText('requestAppproved'),
      }}
    />
  );
};
