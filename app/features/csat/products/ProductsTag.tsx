import { useState } from 'react';
import { Chips } from '@/components/inputs/Chips';
import { getText } from '@/core/texts';
import { toggled } from '@/core/utils/lists';
import { useDispatch, useFields } from '@/state/hooks';
import { getTagBars } from '../charts';
import { fetchProductTags, setProductTagsFilter } from '../state';
import { ALL_RATERS, TagsCard } from '../TagsCard';
import { useFigures } from '../useFigures';
import { getNames, useProductGroups } from './useProductGroups';

/** The tags that customers select for products. */
export const ProductsTag = ({ ratings }: { ratings?: number | string }) => {
  const dispatch = useDispatch();
  const { productTagsFilter } = useFields('cSatState', 'productTagsFilter');
  const [raters, setRaters] = useState(ALL_RATERS);
  const { promoter, detractor } = raters;
  const chosen = getNames(productTagsFilter);
  const groups = chosen.join(',');
  const tags = useFigures(
    'productTagsData',
    (...about) => fetchProductTags(groups, ...about, promoter, detractor),
    [groups, promoter, detractor],
  );
  const { names } = useProductGroups();
  return (
    <TagsCard
      title={getText('productTags')}
      remark={`${getText('of')} ${ratings ?? 'NA'} ${getText('ratings')}`}
      raters={raters}
      onChangeRaters={setRaters}
      request={tags}
      getBars={() => getTagBars(tags.data.response, 5)}
    >
      <Chips
        chips={names}
        selected={chosen}
        hasCross
        onPress={(group) =>
          dispatch(
            setProductTagsFilter(toggled(chosen, group).map((filterName) => ({ filterName }))),
          )
        }
      />
    </TagsCard>
  );
};
