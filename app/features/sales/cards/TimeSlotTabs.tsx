import { StyleSheet, View } from 'react-native';
import { CText } from '@/components/CText';
import { Touchable } from '@/components/Touchable';
import { colors } from '@/core/theme';

interface Props {
  tabsData: readonly { timeRange?: string | null }[];
  /** Index of the selected tab. */
  selectedId: number;
  onTabSelect: (index: number) => void;
  testID?: string;
}

/** The parts of a day as tabs, four to a row. */
export const TimeSlotTabs = ({ tabsData, selectedId, onTabSelect, testID }: Props) => (
  <View testID={testID}>
    <View testID="timeSlotTabsListTestId" role="tablist" style={styles.tabs}>
      {tabsData.map(({ timeRange }, index) => {
        const isSelected = index === selectedId;
        return (
          <Touchable
            key={index}
            testID="tabTestId"
            role="tab"
            aria-selected={isSelected}
            onPress={() => onTabSelect(index)}
            style={styles.tab}
          >
            <View style={[styles.text, isSelected && styles.selected]}>
              <CText
                look="caption"
                testID="timeRangeTestId"
                color={isSelected ? colors.white : undefined}
                textMessage={timeRange}
                numberOfLines={1}
              />
            </View>
          </Touchable>
        );
      })}
    </View>
  </View>
);

const styles = StyleSheet.create({
  tabs: { flexDirection: 'row', flexWrap: 'wrap' },
  tab: { width: '25%', minHeight: 44, alignItems: 'center', justifyContent: 'center' },
  text: {
    alignSelf: 'stretch',
    alignItems: 'center',
    marginHorizontal: 2,
    paddingVertical: 6,
    borderRadius: 6,
  },
  selected: { backgroundColor: colors.black },
});
