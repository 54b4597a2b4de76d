import { StyleSheet, View } from 'react-native';
import { FilterPill } from '@/components/dashboards/FilterPill';
import { Titled } from '@/components/dashboards/Titled';
import { NAVIGATION, navigate } from '@/core/navigation';
import { useFields } from '@/state/hooks';
import { RatedTable } from '../RatedTable';
import { fetchBottomRatedProducts } from '../state';
import { useFigures } from '../useFigures';

/** The products that customers like least, of all groups or of those that are chosen. */
export const BottomRatedProducts = () => {
  const { selectedProductFilter } = useFields('cSatState', 'selectedProductFilter');
  const groups = selectedProductFilter.join(',');
  const products = useFigures(
    'bottomProductsData',
    // The server takes a blank for all of them.
    (...about) => fetchBottomRatedProducts(groups || ' ', ...about),
    [groups],
  );
  return (
    <Titled
      title="BOTTOM RATED PRODUCTS"
      aside={
        <View style={styles.filter}>
          <FilterPill
            name="Products"
            text={groups || 'All Products'}
            isLit={groups !== ''}
            onPress={() => navigate(NAVIGATION.PRODUCT_FILTER)}
          />
        </View>
      }
    >
      <RatedTable request={products} heading="Product" getName={({ product }) => product} />
    </Titled>
  );
};

const styles = StyleSheet.create({ filter: { maxWidth: '45%' } });
