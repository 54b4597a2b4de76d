import { useLayoutEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { CText } from '@/components/CText';
import { DateButton } from '@/components/dates/DateButton';
import { useAtTime } from '@/components/useClock';
import { NAVIGATION, navigate } from '@/core/navigation';
import { useAppState, useDispatch, useFields } from '@/state/hooks';
import { getListedStore, setRainModeReportsDateFilters } from '../state';
import { showTodayDate } from '../texts';

/** Selects the days of the list. It starts with today each time it opens. */
export const DateRangeFilter = () => {
  const dispatch = useDispatch();
  const store = useAppState(getListedStore);
  const { selectedDates } = useFields('rainModeState', 'selectedDates');
  useLayoutEffect(() => {
    dispatch(setRainModeReportsDateFilters(null, null));
  }, [dispatch]);
  return (
    <View style={styles.row}>
      <CText look="strong" textMessage={store ?? ''} numberOfLines={1} style={styles.store} />
      <DateButton
        days={useAtTime(() => showTodayDate(selectedDates))}
        onPress={() => navigate(NAVIGATION.DATE_RANGE_FILTER_CALENDAR, { from: 'rainMode' })}
      />
    </View>
  );
};

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, paddingHorizontal: 20 },
  store: { flex: 1 },
});
