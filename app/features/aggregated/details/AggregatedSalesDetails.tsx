/*
 * Shows one section of the aggregated figures at a time, between a header with the store and a bar
 * of section buttons. The selected section is kept in the store's state: a button dispatches it,
 * and its id then picks the component to draw. The sections request their own figures. This screen
 * only reads the sales figures for the time of the last update, and has the discounts loaded while
 * other sections are shown.
 */
import { ScrollView, StyleSheet, View } from 'react-native';
import { CText } from '@/components/CText';
import { Guard } from '@/components/Guard';
import { BackTitle } from '@/components/headers/BackTitle';
import { Screen } from '@/components/Screen';
import { bottomBar } from '@/components/styles';
import { AggregatedDetailsScreen } from '@/core/constants/shared';
import { navigateBack, useParams } from '@/core/navigation';
import { getText } from '@/core/texts';
import { colors, readable } from '@/core/theme';
import { selectedKPIScreen } from '@/features/sales/state';
import { useDispatch, useFields } from '@/state/hooks';
import { AggregateCancellationsDetailsNew } from '../sections/AggregateCancellationsDetailsNew';
import { AggregatedConcernDetails } from '../sections/AggregatedConcernDetails';
import { AggregatedDeliveryDetails } from '../sections/AggregatedDeliveryDetails';
import { AggregatedSaleDetails } from '../sections/AggregatedSaleDetails';
import { AggregatedSaleKeyFiguresDetails } from '../sections/AggregatedSaleKeyFiguresDetails';
import { AggregatedSgTsgDetailsNew, useDiscounts } from '../sections/AggregatedSgTsgDetailsNew';
import { useFigures } from '../state';
import { SectionButtons } from './SectionButtons';
import { StoreChip } from './StoreChip';

/** The sections in the order of their ids. */
const SECTIONS = [
  AggregatedSaleDetails,
  AggregatedSaleKeyFiguresDetails,
  AggregatedDeliveryDetails,
  AggregatedSgTsgDetailsNew,
  AggregatedConcernDetails,
  AggregateCancellationsDetailsNew,
];

/** Loads the discounts in advance. */
const DiscountsAhead = () => {
  // Called only for its request. In a component of its own, the hook's state changes redraw
  // nothing else on the screen.
  useDiscounts();
  return null;
};

/** A section of the monthly and yearly figures, for one store or all of them. */
export const AggregatedSalesDetails = () => {
  // The screen that opens this one can hand over a callback that resets its tab on leaving.
  const { shouldResetTab, resetTabOnBackAction } = useParams('AGGREGATEDSALESDETAILS');
  const { selectedScreenName } = useFields('SalesDetailsFilterState', 'selectedScreenName');
  const dispatch = useDispatch();
  // Loaded by the sections. Used here only for the time of the last update.
  const { data } = useFigures('aggregatedSalesDetailsState', 'aggreagteSalesData', false);

  // The id is the position in SECTIONS: 0 gives AggregatedSaleDetails and 5 the cancellations.
  // With no id, or one outside 0 to 5, the sales section is shown, so a new section must be added
  // at the position of its id.
  const id = selectedScreenName?.id;
  const Section = SECTIONS[id] ?? AggregatedSaleDetails;
  // Serves both the back title and the line with the update time. The tab is reset before the
  // navigation back starts.
  const leave = () => {
    if (shouldResetTab) resetTabOnBackAction?.();
    navigateBack();
  };

  // The key on the ScrollView mounts it anew for each id, so that a section starts at the top and
  // keeps no state of the previous one. DiscountsAhead stands outside it and therefore stays
  // mounted when the section changes.
  return (
    <Screen color={colors.offGray}>
      <View style={styles.header}>
        <BackTitle title={getText('AggregatedPerf')} onPress={leave} style={styles.title} />
        <StoreChip />
      </View>
      <CText
        look="caption"
        testID="refreshInfoTestId"
        color={readable(colors.themeColor)}
        textMessage={data.refreshInfo}
        numberOfLines={1}
        onPress={leave}
        style={styles.refreshed}
      />
      <ScrollView key={id} contentContainerStyle={styles.body}>
        <Guard>
          <Section />
        </Guard>
      </ScrollView>
      <View style={styles.bar}>
        <SectionButtons
          testID="renderFlatData"
          sections={AggregatedDetailsScreen.salesCardsData}
          selected={id}
          onSelect={(section) => dispatch(selectedKPIScreen(section))}
        />
      </View>
      <DiscountsAhead />
    </Screen>
  );
};

const styles = StyleSheet.create({
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    marginTop: 8,
    marginHorizontal: 20,
  },
  // Keeps its height while the time is unknown.
  refreshed: { minHeight: 16, marginTop: 4, marginBottom: 8, marginHorizontal: 20 },
  title: { flex: 1 },
  body: { gap: 12, paddingHorizontal: 20, paddingBottom: 40 },
  bar: {
    ...bottomBar,
    paddingVertical: 8,
    paddingHorizontal: 12,
  },
});
