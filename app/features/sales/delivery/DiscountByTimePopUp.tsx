import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { CText } from '@/components/CText';
import { CardTitle } from '@/components/dashboards/CardTitle';
import { Loader } from '@/components/lists/Answer';
import { BackSheet } from '@/components/sheets/BackSheet';
import { useParams } from '@/core/navigation';
import { getText } from '@/core/texts';
import { colors } from '@/core/theme';
import { HourBars } from '../cards/HourBars';
import { TimeSlotTabs } from '../cards/TimeSlotTabs';
import type { ShareBar, ShareChart } from '../records';

const toBar = ({ time, barColor, barPercentage, currentScore }: ShareBar) => ({
  label: time ?? '',
  text: barPercentage ?? '',
  color: barColor ?? '',
  value: Number(currentScore) || Number.parseFloat(barPercentage ?? '') / 100,
});

const RenderHourlyTrends = ({ hourlyData }: { hourlyData: ShareChart }) => {
  const { header, currentPercentage, chartData } = hourlyData;
  return (
    <View style={styles.chart}>
      <CardTitle
        title={header}
        aside={
          <>
            <CText look="label" textMessage={getText('current')} />
            <CText look="strong" textMessage={currentPercentage} />
          </>
        }
      />
      <HourBars title={header} bars={chartData?.map(toBar)} height={100} />
    </View>
  );
};

/** The hourly share of orders with discounts. */
export const DiscountByTimePopUp = () => {
  const { relatedData } = useParams('DISCOUNTTRENDPOPUP');
  const [selected, setSelected] = useState(0);
  const slot = relatedData?.[selected];
  return (
    <BackSheet
      testID="back-button"
      titleID="hourly-trends"
      title={getText('hourlyTrends')}
      flexValue={0.45}
    >
      {relatedData ? (
        <>
          <View style={styles.tabs}>
            <TimeSlotTabs
              testID="time-slot-tabs"
              tabsData={relatedData}
              selectedId={selected}
              onTabSelect={setSelected}
            />
          </View>
          <ScrollView
            testID="hourly-trends-scrollview"
            showsVerticalScrollIndicator={false}
            contentContainerStyle={styles.charts}
          >
            {(slot?.hourlyData ?? slot?.hourlyDataList)?.map((chart, index) => (
              <RenderHourlyTrends key={index} hourlyData={chart} />
            ))}
          </ScrollView>
        </>
      ) : (
        <Loader testID="loader" />
      )}
    </BackSheet>
  );
};

const styles = StyleSheet.create({
  tabs: { marginTop: 10, marginHorizontal: 15 },
  charts: { paddingHorizontal: 20, paddingBottom: 30 },
  chart: { paddingVertical: 12, borderTopWidth: 1, borderColor: colors.bggrey },
});
