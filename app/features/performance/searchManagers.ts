import { asList } from '@/core/utils/asList';
import type { Manager } from './records';

/** Filters managers by name. */
export const searchManagers = (search: string, managers: Manager[]) => {
  const wanted = search.trim().toLowerCase();
  return asList(managers).filter(({ name }) =>
    String(name ?? '')
      .toLowerCase()
      .includes(wanted),
  );
};
