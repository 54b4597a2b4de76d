import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import type { HourlyTrend, TrendGroup } from '@/components/dashboards/records';
import { BackSheet } from '@/components/sheets/BackSheet';
import { useParams } from '@/core/navigation';
import { colors } from '@/core/theme';
import { DropDown } from './DropDown';
import { HourlyTrendGraph } from './HourlyTrendGraph';
import { TimeSlotTabs } from './TimeSlotTabs';

export type HourlyTrendParams = {
  /** Shows a selection of the trend's groups. */
  rightDropDown: boolean;
} & (
  | { isOthers: false; relatedData: HourlyTrend }
  /** For a part of the sales: its figures and the kind of breakdown. */
  | { isOthers: true; relatedData: TrendGroup; headerTitle?: string }
);

/** All hourly figures of a day. */
export const HourlyTrendPopup = () => {
  const params = useParams('HourlyTrendPopup');
  const [groupIndex, setGroupIndex] = useState(0);
  const [slotIndex, setSlotIndex] = useState(0);
  const { title = '', ...trend } = params.relatedData ?? {};
  const groups = 'hourlyTrendData' in trend ? (trend.hourlyTrendData ?? []) : [trend as TrendGroup];
  const slots = groups[groupIndex]?.hoursTrendData ?? [];

  return (
    <BackSheet
      testID="back-button"
      titleID="titleTest"
      title={params.isOthers ? `${params.headerTitle || 'Source'}: ${title ?? ''}` : (title ?? '')}
      flexValue={0.45}
      aside={
        params.rightDropDown ? (
          <DropDown
            // Changing the part of the day closes the list.
            key={slotIndex}
            names={groups.map((group) => group.title ?? '')}
            selected={groupIndex}
            onSelect={setGroupIndex}
          />
        ) : null
      }
    >
      <View style={styles.tabs}>
        <TimeSlotTabs tabsData={slots} selectedId={slotIndex} onTabSelect={setSlotIndex} />
      </View>
      <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={styles.graphs}>
        {slots[slotIndex]?.salesData?.map((series, index) => (
          <View key={index} style={styles.graph}>
            <HourlyTrendGraph displayTitle hourlyData={series} />
          </View>
        ))}
      </ScrollView>
    </BackSheet>
  );
};

const styles = StyleSheet.create({
  tabs: { marginTop: 10, marginHorizontal: 15 },
  graphs: { paddingHorizontal: 20, paddingBottom: 50 },
  graph: { paddingVertical: 12, borderTopWidth: 1, borderColor: colors.bggrey },
});
