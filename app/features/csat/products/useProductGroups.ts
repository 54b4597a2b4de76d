import { asList } from '@/core/utils/asList';
import type { ProductGroup } from '../records';
import { fetchProductFilter } from '../state';
import { useFigures } from '../useFigures';

/** The names of the groups without duplicates. */
export const getNames = (groups: ProductGroup[] | undefined) => [
  ...new Set(asList(groups).flatMap(({ filterName }) => filterName ?? [])),
];

/** Loads the product groups that have ratings. */
export const useProductGroups = () => {
  const request = useFigures('productFilterData', fetchProductFilter);
  return { request, names: getNames(request.data.response) };
};
