import { asList } from '@/core/utils/asList';
import type { Manager } from './records';

/** Those with such a name. */
export const searchManagers = (search: string, managers: Manager[]) =>
  asList(managers).filter(({ name }) =>
    String(name ?? '')
      .toLowerCase()
      .includes(search.toLowerCase()),
  );
