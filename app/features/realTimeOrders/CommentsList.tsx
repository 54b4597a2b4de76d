/*
 * Lists the comments on a store's orders page by page, either for a preset filter or for a picked
 * range of days. The choice is read from the shared state, where DateFilter puts a preset. From it
 * come the label shown above the list and the function that fetches a page, and OrderList draws
 * the outcome.
 */
import { getText } from '@/core/texts';
import { parseDate } from '@/core/utils/dates';
import { useAppState, useFields } from '@/state/hooks';
import { usePages } from '@/state/useRequest';
import { CommentCard } from './CommentCard';
import { getFilterText, getFilterWord } from './filters';
import { OrderList } from './OrderList';
import type { OrderComment } from './records';
import {
  fetchCommentsByFilter,
  fetchCommentsByRange,
  getOrdersStore,
  PAGE_SIZE,
  PICKED_DAYS,
} from './state';

/**
 * The stored day is text with the day first, so the format must be given for parsing. Null goes in
 * as empty text.
 */
const writeDay = (day: string | null) => parseDate(day ?? '', 'DD-MM-YYYY').format('DD MMMM');

const renderItem = ({ item }: { item: OrderComment }) => <CommentCard item={item} />;

export const CommentsList = () => {
  const store = useAppState(getOrdersStore);
  const {
    selectedFilterByCommentsId: id,
    selectedDates,
    commentsListData,
  } = useFields(
    'realTimeOrdersState',
    'selectedFilterByCommentsId',
    'selectedDates',
    'commentsListData',
  );
  // A picked range can stay in the state after a preset is chosen, so it counts only while the id
  // is PICKED_DAYS. Without dates, the code falls back to the filter's own text and word.
  const picked = id === PICKED_DAYS ? selectedDates : null;
  const filter = picked
    ? `${writeDay(picked.startDate)} - ${writeDay(picked.endDate)}`
    : getFilterText('Comments', id);
  // While the store is null, false takes the place of the fetching function. The label has no
  // year, so equal days of two years look alike in the first list of dependencies; the picked
  // object can still tell them apart.
  const request = usePages(
    'realTimeOrdersState',
    'commentsList',
    store !== null &&
      ((page) =>
        picked
          ? fetchCommentsByRange(picked.startDate, picked.endDate, store, page)
          : fetchCommentsByFilter(getFilterWord('Comments', id), store, page)),
    [store, filter],
    { again: [picked] },
  );
  return (
    <OrderList
      testID="renderComments"
      list="Comments"
      filter={filter}
      request={request}
      leastForMore={PAGE_SIZE}
      total={commentsListData.totalElements}
      noun={getText('commentsMade')}
      renderItem={renderItem}
    />
  );
};
