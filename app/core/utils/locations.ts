/** Sorts by name without regard to case; the first entry stands for all of them and stays. */
const sortedBy =
  (key: string) =>
  <T extends object>(list: T[] | null | undefined): T[] => {
    const [all, ...rest] = (list ?? []).map((entry) => ({
      entry,
      name: (entry as Record<string, unknown>)[key],
    }));
    if (!all) return [];
    if (rest.length > 1 && rest.some(({ name }) => typeof name !== 'string')) return [];

    const lower = rest.map(({ entry, name }) => ({ entry, name: String(name).toLowerCase() }));
    lower.sort((a, b) => (a.name < b.name ? -1 : Number(a.name > b.name)));
    return [all, ...lower].map(({ entry }) => entry);
  };

export const sortedRegion = sortedBy('region');
export const sortedCircles = sortedBy('circle');
export const sortedCities = sortedBy('city');
export const sortedStores = sortedBy('storeDesc');
