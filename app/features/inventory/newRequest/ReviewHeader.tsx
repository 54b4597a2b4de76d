/*
 * Puts both counts of a request into a banner, each as a label followed by the number as
 * prefixZero returns it.
 */
import { Banner } from '@/components/headers/Banner';
import { getText } from '@/core/texts';
import { prefixZero } from '@/core/utils';

interface Props {
  noItems: number;
  products: number;
}

/** The number of items and products of a request. */
export const ReviewHeader = ({ noItems, products }: Props) => (
  <Banner
    titleID="NoItemsTestID"
    factID="productsAssociatedTestID"
    titles={[`${getText('NoItems')} ${prefixZero(noItems)}`]}
    facts={[`${getText('ProductAssociated')} ${prefixZero(products)}`]}
  />
);
