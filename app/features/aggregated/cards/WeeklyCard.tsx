/*
 * Reshapes a trend for TrendCard: requestedData becomes the dataSet of a series, title and label
 * are joined in capitals, and an empty answer is passed on as undefined.
 */
import { isEmpty } from '@/core/utils';
import type { Requested } from '@/state/useRequest';
import type { Trend } from '../records';
import { TrendCard } from './TrendCard';

/** The weekly sales or the weekly bill per order. */
export const WeeklyCard = ({ request }: { request: Requested<Trend> }) => {
  const { title, label, subLabel, requestedData } = request.data;
  return (
    <TrendCard
      request={request}
      data={isEmpty(request.data) ? undefined : { dataSet: requestedData }}
      title={`${title ?? ''} ${label ?? ''}`.trim().toUpperCase()}
      note={subLabel}
    />
  );
};
