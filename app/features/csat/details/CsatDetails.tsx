import { useRef } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { CsatHeader } from '@/components/headers/CsatHeader';
import { Screen } from '@/components/Screen';
import { Spacer } from '@/components/Spacer';
import { useFreshState } from '@/components/useFreshState';
import { useParams } from '@/core/navigation';
import { colors } from '@/core/theme';
import { ORDER_TYPES, type OrderType } from '../filters';
import { KpiDetails } from '../KpiDetails';
import { OrderDetails } from '../orders/OrderDetails';
import { ProductDetails } from '../products/ProductDetails';
import type { Kpi } from '../screens';
import { ServiceDetails } from '../service/ServiceDetails';
import { fetchOrderKpiDetails, fetchProductKpiDetails, fetchServiceKpiDetails } from '../state';
import { useFigures } from '../useFigures';
import { CsatFilters } from './CsatFilters';

/** The customer ratings of a store. */
export const CsatDetails = () => {
  const { type } = useParams('CSAT_DETAILS');
  const [kpi, setKpi] = useFreshState<Kpi>(type || 'Product');

  // "" shows the service for all order types: the first figure, also when it is refreshed. Those for
  // another store or time are for the one that the section below has selected.
  const orderType = useRef('');
  const first = useRef<string>(undefined);

  const requests = {
    Order: useFigures('orderKpiData', fetchOrderKpiDetails),
    Product: useFigures('productKpiData', fetchProductKpiDetails),
    Service: useFigures('serviceKpiData', (...about) => {
      const filters = JSON.stringify(about);
      first.current ??= filters;
      if (filters !== first.current) orderType.current ||= ORDER_TYPES[0].code;
      return fetchServiceKpiDetails(true, orderType.current, ...about);
    }),
  };

  const select = (chosen: Kpi) => {
    requests[chosen].reload();
    if (chosen === kpi) return;
    setKpi(chosen);
    orderType.current = ORDER_TYPES[0].code;
  };

  const changeOrderType = ({ code }: OrderType) => {
    orderType.current = code;
    requests.Service.reload();
  };

  return (
    <Screen color={colors.offGray}>
      <CsatHeader />
      <Spacer />
      <CsatFilters />
      <View style={styles.kpis}>
        <KpiDetails requests={requests} selectedKPI={kpi} setSelectedKPI={select} />
      </View>
      <ScrollView
        // Scrolls to the top when the section changes.
        key={kpi}
        contentContainerStyle={styles.body}
      >
        {kpi === 'Product' && <ProductDetails request={requests.Product} />}
        {kpi === 'Order' && <OrderDetails request={requests.Order} />}
        {kpi === 'Service' && <ServiceDetails onChangeOrderType={changeOrderType} />}
      </ScrollView>
    </Screen>
  );
};

const styles = StyleSheet.create({
  kpis: { zIndex: 1, marginBottom: 4, paddingHorizontal: 16 },
  body: { gap: 12, paddingTop: 16, paddingBottom: 40, paddingHorizontal: 16 },
});
