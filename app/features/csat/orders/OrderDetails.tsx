import type { Requested } from '@/state/useRequest';
import type { Ratings } from '../records';
import { ByOrderType } from './ByOrderType';
import { CommentsLink } from './CommentsLink';
import { OrdersTrends } from './OrdersTrends';

/** The ratings of orders. */
export const OrderDetails = ({ request }: { request: Requested<Ratings> }) => (
  <>
    <ByOrderType request={request} />
    <CommentsLink />
    <OrdersTrends />
  </>
);
