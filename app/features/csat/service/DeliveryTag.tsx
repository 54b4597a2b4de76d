import { useEffect, useState } from 'react';
import { Chips } from '@/components/inputs/Chips';
import { getText } from '@/core/texts';
import { isEmpty } from '@/core/utils';
import { asList } from '@/core/utils/asList';
import { useDispatch, useFields } from '@/state/hooks';
import { getTagBars } from '../charts';
import type { OrderType } from '../filters';
import { fetchDeliveryTags, fetchServiceTagFilter, setServiceTagsFilter } from '../state';
import { ALL_RATERS, TagsCard } from '../TagsCard';
import { useFigures } from '../useFigures';

/** The tags that customers select for the service, for all categories or one. */
export const DeliveryTag = ({ type: { title, code } }: { type: OrderType }) => {
  const dispatch = useDispatch();
  const { serviceTagsFilter } = useFields('cSatState', 'serviceTagsFilter');
  const [raters, setRaters] = useState(ALL_RATERS);
  const { promoter, detractor } = raters;

  const list = useFigures(
    'serviceTagsFilterData',
    (...about) => fetchServiceTagFilter(code, ...about),
    [code],
  );
  const categories = asList(list.data.response).flatMap((entry) => Object.entries(entry));
  const isListed = !list.isLoading && isEmpty(list.error);

  // Null selects the first category, after a change of store or time.
  const first = categories[0]?.[1];
  const isFirstDue = isListed && serviceTagsFilter === null && first !== undefined;
  useEffect(() => {
    if (isFirstDue) dispatch(setServiceTagsFilter(first));
  }, [dispatch, isFirstDue, first]);

  // The selected category may not exist for another order type.
  const category = categories.find(([, value]) => value === serviceTagsFilter);
  const tags = useFigures(
    'deliveryTagsData',
    isListed &&
      !isFirstDue &&
      ((...about) => fetchDeliveryTags(category?.[1], code, ...about, promoter, detractor)),
    [code, category?.[1], promoter, detractor],
  );
  const { response } = tags.data;
  return (
    <TagsCard
      title={`${title.toUpperCase()} ${getText('tags')}`}
      raters={raters}
      onChangeRaters={setRaters}
      request={
        isListed && !isFirstDue ? tags : { ...list, isLoading: list.isLoading || isFirstDue }
      }
      getBars={() => getTagBars(isEmpty(response) ? undefined : response, 2)}
    >
      <Chips
        chips={categories.map(([name]) => name)}
        selected={category ? [category[0]] : []}
        onPress={(name) => {
          const chosen = categories.find((entry) => entry[0] === name);
          if (chosen) dispatch(setServiceTagsFilter(chosen[1]));
        }}
      />
    </TagsCard>
  );
};
