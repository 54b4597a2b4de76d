import { StyleSheet, View } from 'react-native';
import { CText } from '@/components/CText';
import { FilterPill } from '@/components/dashboards/FilterPill';
import { NAVIGATION, navigate } from '@/core/navigation';
import { getText } from '@/core/texts';
import { useFields } from '@/state/hooks';
import { getDateTitle, getTimeTitle } from '../filters';

/** The dates and hours that all figures cover. */
export const CsatFilters = () => {
  const { selectedDateRange, selectedTimeRange } = useFields(
    'cSatState',
    'selectedDateRange',
    'selectedTimeRange',
  );
  return (
    <View style={styles.row}>
      <CText look="caption" textMessage={getText('showingFor')} />
      <FilterPill
        name={getText('dates')}
        text={getDateTitle(selectedDateRange)}
        isLit={selectedDateRange.title !== null}
        onPress={() => navigate(NAVIGATION.SELECT_DATE_INTERVAL)}
      />
      <FilterPill
        name={getText('hours')}
        text={getTimeTitle(selectedTimeRange)}
        isLit={selectedTimeRange.title !== null}
        shrinks
        onPress={() => navigate(NAVIGATION.SELECT_TIME_INTERVAL)}
      />
    </View>
  );
};

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    paddingVertical: 10,
    paddingHorizontal: 16,
  },
});
