import type { Requested } from '@/state/useRequest';
import { ByOrderType } from '../orders/ByOrderType';
import type { Ratings } from '../records';
import { BottomRatedProducts } from './BottomRatedProducts';
import { ProductsTag } from './ProductsTag';

/** The ratings of products. */
export const ProductDetails = ({ request }: { request: Requested<Ratings> }) => (
  <>
    <ByOrderType request={request} />
    <BottomRatedProducts />
    <ProductsTag ratings={request.data.overallCardResponse?.rating} />
  </>
);
