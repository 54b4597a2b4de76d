import { asList } from '@/core/utils/asList';
import { fetchProductFilter } from '../state';
import { useFigures } from '../useFigures';

/** The groups of products that customers have rated. */
export const useProductGroups = () => {
  const request = useFigures('productFilterData', fetchProductFilter);
  const names = asList(request.data.response).flatMap(({ filterName }) => filterName ?? []);
  return { request, names: [...new Set(names)] };
};

/** With the entry at the end, or without it where it was there. */
export const toggled = (list: readonly string[], entry: string) =>
  list.includes(entry) ? list.filter((one) => one !== entry) : [...list, entry];
