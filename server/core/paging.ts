import { refuseWith } from './answer';
import type { Call } from './router';

/** A page of a list, in the format of all services. */
export const pageOf = <Entry>(all: Entry[], { pageNo = '0', pageSize = '10' }: Call['query']) => {
  const [number, size] = [Number(pageNo), Number(pageSize)];
  if (!(number >= 0 && size > 0)) refuseWith(400, 400, 'No such page');
  const totalPages = Math.ceil(all.length / size);
  return {
    content: all.slice(number * size, (number + 1) * size),
    number,
    size,
    totalPages,
    totalElements: all.length,
    last: number + 1 >= totalPages,
  };
};
