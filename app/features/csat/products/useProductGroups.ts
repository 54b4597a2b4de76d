import { asList } from '@/core/utils/asList';
import type { ProductGroup } from '../records';
import { fetchProductFilter } from '../state';
import { useFigures } from '../useFigures';

/** What the groups are called, each name once. */
export const getNames = (groups: ProductGroup[] | undefined) => [
  ...new Set(asList(groups).flatMap(({ filterName }) => filterName ?? [])),
];

/** The groups of products that customers have rated. */
export const useProductGroups = () => {
  const request = useFigures('productFilterData', fetchProductFilter);
  return { request, names: getNames(request.data.response) };
};
