import { useLayoutEffect } from 'react';
import { Image, ScrollView, StyleSheet, View } from 'react-native';
import { CText } from '@/components/CText';
import { BackTitle } from '@/components/headers/BackTitle';
import { Screen } from '@/components/Screen';
import { Touchable } from '@/components/Touchable';
import { NAVIGATION, navigate, navigateBack, useParams } from '@/core/navigation';
import { getText } from '@/core/texts';
import { colors, Images } from '@/core/theme';
import { useAppState, useDispatch, useFields } from '@/state/hooks';
import { useRequest } from '@/state/useRequest';
import { CancellationDetails } from '../cancellations/CancellationDetails';
import { DeliveryDetails } from '../delivery/DeliveryDetails';
import { PreOrderDiscountDetails } from '../discounts/PreOrderDiscountDetails';
import { SaleKeyFiguresDetails } from '../keyFigures/SaleKeyFiguresDetails';
import { fetchFilterDates, getDailySection, isDayPut, putBusinessDay } from '../state';
import { DetailsFilterSection } from './DetailsFilterSection';

/** The sections in the order of their ids. */
const SECTIONS = [
  SaleKeyFiguresDetails,
  CancellationDetails,
  DeliveryDetails,
  PreOrderDiscountDetails,
];

/**
 * Selects the current business day unless people have selected another. Returns whether that is
 * done.
 */
const useBusinessDay = () => {
  const dispatch = useDispatch();
  const { dateFilter, defaultDate } = useFields(
    'SalesDetailsFilterState',
    'dateFilter',
    'defaultDate',
  );
  // The business day may end while the screen is open.
  const isPut = useAppState(({ SalesDetailsFilterState }) => isDayPut(SalesDetailsFilterState));
  const { data: dateList } = useRequest(
    'SalesDetailsFilterState',
    'dateList',
    isPut && fetchFilterDates,
    [],
    { again: [defaultDate] },
  );
  useLayoutEffect(() => {
    for (const action of putBusinessDay({ dateFilter, dateList, defaultDate })) dispatch(action);
  }, [dispatch, dateFilter, dateList, defaultDate, isPut]);
  return isPut;
};

/** A section of the daily dashboard for the selected stores, day and time. */
export const SalesDetails = () => {
  const { shouldResetTab, resetTabOnBackAction } = useParams('SalesDetails');
  const { selectedScreenName } = useFields('SalesDetailsFilterState', 'selectedScreenName');
  const isDayReady = useBusinessDay();

  const { id, cardName: name } = getDailySection(selectedScreenName);
  const Section = SECTIONS[id];
  const leave = () => {
    if (shouldResetTab) resetTabOnBackAction?.();
    navigateBack();
  };

  return (
    <Screen color={colors.offGray}>
      <View style={styles.header}>
        <BackTitle title={getText('DailyPerf')} look="title" onPress={leave} style={styles.title} />
        <Touchable
          testID="selectKpi"
          aria-label={`${getText('selectKpi')}, ${name}`}
          onPress={() => navigate(NAVIGATION.SELECTKPI)}
          style={styles.section}
        >
          <CText
            look="strong"
            color={colors.white}
            textMessage={name}
            numberOfLines={1}
            style={styles.name}
          />
          <Image
            source={Images.images.arrow.rightArrow}
            tintColor={colors.white}
            style={styles.arrow}
          />
        </Touchable>
      </View>
      <ScrollView key={id} contentContainerStyle={styles.body}>
        <DetailsFilterSection />
        {isDayReady ? <Section /> : null}
      </ScrollView>
    </Screen>
  );
};

const styles = StyleSheet.create({
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    marginTop: 8,
    marginBottom: 12,
    marginHorizontal: 20,
  },
  title: { flex: 1 },
  section: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    maxWidth: '55%',
    minHeight: 44,
    paddingHorizontal: 12,
    borderRadius: 7,
    backgroundColor: colors.black,
  },
  name: { flexShrink: 1 },
  arrow: { width: 12, height: 12, resizeMode: 'contain', transform: [{ rotate: '90deg' }] },
  body: { paddingHorizontal: 20, paddingBottom: 40 },
});
