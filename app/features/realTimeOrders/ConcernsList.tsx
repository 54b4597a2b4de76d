/*
 * Lists a store's concerns page by page, for a preset filter or for one picked day. It works like
 * CommentsList on its own fields of the same state, but a single date takes the place of the
 * range. DateFilter stores both the date and the filter's id.
 */
import dayjs from 'dayjs';
import { getText } from '@/core/texts';
import { useAppState, useFields } from '@/state/hooks';
import { usePages } from '@/state/useRequest';
import { ConcernCard } from './ConcernCard';
import { getFilterText, getFilterWord } from './filters';
import { OrderList } from './OrderList';
import type { Concern } from './records';
import { fetchConcernsByDate, fetchConcernsByFilter, getOrdersStore, PICKED_DAYS } from './state';

const renderItem = ({ item }: { item: Concern }) => <ConcernCard item={item} />;

export const ConcernsList = () => {
  const store = useAppState(getOrdersStore);
  const {
    selectedFilterByConcernsId: id,
    selectedConcernDate,
    concernsListData,
  } = useFields(
    'realTimeOrdersState',
    'selectedFilterByConcernsId',
    'selectedConcernDate',
    'concernsListData',
  );
  // An earlier picked day may still be in the state, so it is ignored unless the id says that a
  // day was picked.
  const picked = id === PICKED_DAYS ? selectedConcernDate : null;
  const filter = picked ? dayjs(picked).format('DD MMMM') : getFilterText('Concerns', id);
  // Nothing can be fetched without a store, so false is passed until there is one. The request
  // needs the day with its year, while the label leaves the year out; the picked value is
  // therefore listed as well.
  const request = usePages(
    'realTimeOrdersState',
    'concernsList',
    store !== null &&
      ((page) =>
        picked
          ? fetchConcernsByDate(dayjs(picked).format('DD-MM-YYYY'), store, page)
          : fetchConcernsByFilter(getFilterWord('Concerns', id), store, page)),
    [store, filter],
    { again: [picked] },
  );
  return (
    <OrderList
      testID="renderConcerns"
      list="Concerns"
      filter={filter}
      request={request}
      total={concernsListData.totalElements}
      noun={getText('concernsRaised')}
      renderItem={renderItem}
    />
  );
};
