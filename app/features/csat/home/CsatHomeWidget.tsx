import { StyleSheet, View } from 'react-native';
import { TextWithArrow } from '@/components/buttons/TextWithArrow';
import { CText } from '@/components/CText';
import { getStoreID } from '@/core/session';
import { getText } from '@/core/texts';
import { colors, readable } from '@/core/theme';
import { useAppState } from '@/state/hooks';
import { useRequest } from '@/state/useRequest';
import { openCsat } from '../doors';
import {
  getSelectedStore,
  getStartAndEndDateForDashboardCsat,
  getStartAndEndDateForLabel,
  PEAK,
} from '../filters';
import { KpiDetails } from '../KpiDetails';
import { fetchOrderKpiDetails, fetchProductKpiDetails, fetchServiceKpiDetails } from '../state';

type Fetch = typeof fetchOrderKpiDetails;

/** This month's rush hours in the home's store. */
const useMonth = (field: `${'order' | 'product' | 'service'}KpiData`, fetch: Fetch) => {
  const storeId = useAppState(() => getSelectedStore(getStoreID()));
  return useRequest(
    'cSatState',
    field,
    storeId !== '' && (() => fetch({ storeId }, getStartAndEndDateForDashboardCsat(), PEAK)),
    [storeId, getStartAndEndDateForDashboardCsat(), null],
    { atFocus: true },
  );
};

const fetchService: Fetch = (...about) => fetchServiceKpiDetails(true, '', ...about);

/** The customer ratings on the home screen. */
export const CsatHomeWidget = () => {
  const requests = {
    Order: useMonth('orderKpiData', fetchOrderKpiDetails),
    Product: useMonth('productKpiData', fetchProductKpiDetails),
    Service: useMonth('serviceKpiData', fetchService),
  };
  return (
    <View testID="csatHomeWidget" style={styles.widget}>
      <View style={styles.header}>
        <View style={styles.title}>
          <CText look="strong" role="heading" textMessage="C-SAT" />
          <CText look="caption" textMessage="for" />
          <CText
            look="caption"
            color={readable(colors.themeColor)}
            textMessage={getStartAndEndDateForLabel()}
          />
          <CText look="caption" textMessage={getText('peakHours')} />
        </View>
        <TextWithArrow
          dynamicText={getText('viewDetails')}
          handleNavigation={() => openCsat('Product')}
        />
      </View>
      <KpiDetails requests={requests} setSelectedKPI={openCsat} />
    </View>
  );
};

const styles = StyleSheet.create({
  widget: { gap: 10, marginHorizontal: 16 },
  header: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  title: { flex: 1, flexDirection: 'row', flexWrap: 'wrap', alignItems: 'baseline', columnGap: 4 },
});
