import { StyleSheet, View } from 'react-native';
import { FilterPill } from '@/components/dashboards/FilterPill';
import { Titled } from '@/components/dashboards/Titled';
import { NAVIGATION, navigate } from '@/core/navigation';
import { getText } from '@/core/texts';
import { useFields } from '@/state/hooks';
import { RatedTable } from '../RatedTable';
import { fetchBottomRatedProducts } from '../state';
import { useFigures } from '../useFigures';

/** The products with the worst ratings, for all groups or the selected ones. */
export const BottomRatedProducts = () => {
  const { selectedProductFilter } = useFields('cSatState', 'selectedProductFilter');
  const groups = selectedProductFilter.join(',');
  const products = useFigures(
    'bottomProductsData',
    // The server treats a space as "all".
    (...about) => fetchBottomRatedProducts(groups || ' ', ...about),
    [groups],
  );
  return (
    <Titled
      title={getText('bottomProducts')}
      aside={
        <View style={styles.filter}>
          <FilterPill
            name={getText('products')}
            text={groups || getText('allProducts')}
            isLit={groups !== ''}
            onPress={() => navigate(NAVIGATION.PRODUCT_FILTER)}
          />
        </View>
      }
    >
      <RatedTable
        request={products}
        heading={getText('product')}
        getName={({ product }) => product}
      />
    </Titled>
  );
};

const styles = StyleSheet.create({ filter: { maxWidth: '45%' } });
