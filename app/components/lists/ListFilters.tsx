import { ScrollView, StyleSheet } from 'react-native';
import { CText } from '@/components/CText';
import { Touchable } from '@/components/Touchable';
import { colors, fonts } from '@/core/theme';
import { fontScaling } from '@/core/utils';

interface Props<Filter> {
  filters: readonly Filter[];
  selected: Filter;
  onSelect: (filter: Filter) => void;
}

/** What a list can be narrowed to, as chips in a row. */
export const ListFilters = <Filter extends { label: string }>({
  filters,
  selected,
  onSelect,
}: Props<Filter>) => (
  <ScrollView
    horizontal
    showsHorizontalScrollIndicator={false}
    style={styles.strip}
    contentContainerStyle={styles.row}
  >
    {filters.map((filter) => {
      const isSelected = filter.label === selected.label;
      return (
        <Touchable
          key={filter.label}
          testID={`filter${filter.label}`}
          role="tab"
          aria-selected={isSelected}
          onPress={() => onSelect(filter)}
          style={[styles.chip, isSelected && styles.selected]}
        >
          <CText
            textMessage={filter.label}
            style={[styles.label, isSelected && styles.selectedLabel]}
          />
        </Touchable>
      );
    })}
  </ScrollView>
);

const styles = StyleSheet.create({
  strip: { flexGrow: 0, marginHorizontal: -20 },
  row: { flexDirection: 'row', gap: 8, paddingHorizontal: 20 },
  chip: {
    justifyContent: 'center',
    minHeight: 40,
    paddingHorizontal: 12,
    borderWidth: 2,
    borderRadius: 20,
    borderColor: colors.borderBlue,
    backgroundColor: colors.white,
  },
  selected: { borderColor: colors.themeColor, backgroundColor: colors.aliceBlue },
  label: {
    color: colors.suvaGrey,
    fontSize: fontScaling(14),
    fontFamily: fonts.families2.medium,
  },
  selectedLabel: { color: colors.themeColor, fontFamily: fonts.families2.bold },
});
