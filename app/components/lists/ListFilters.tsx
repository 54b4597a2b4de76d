import { ScrollView, StyleSheet } from 'react-native';
import { CText } from '@/components/CText';
import { Touchable } from '@/components/Touchable';
import { colors, fonts } from '@/core/theme';

export interface ListFilter {
  label: string;
  /** The number of its entries; hidden while unknown. */
  count?: number | null;
}

interface Props<Filter> {
  filters: readonly Filter[];
  selected: ListFilter;
  onSelect: (filter: Filter) => void;
  testID?: string;
}

/** Filter chips in a row. */
export const ListFilters = <Filter extends ListFilter>({
  filters,
  selected,
  onSelect,
  testID,
}: Props<Filter>) => (
  <ScrollView
    testID={testID}
    horizontal
    keyboardShouldPersistTaps="handled"
    showsHorizontalScrollIndicator={false}
    style={styles.strip}
    contentContainerStyle={styles.row}
  >
    {filters.map((filter) => {
      const { label, count } = filter;
      const isSelected = label === selected.label;
      return (
        <Touchable
          key={label}
          testID={`filter${label}`}
          role="tab"
          aria-selected={isSelected}
          onPress={() => onSelect(filter)}
          style={[styles.chip, isSelected && styles.selected]}
        >
          <CText
            look="label"
            textMessage={count == null ? label : `${label} (${count})`}
            style={isSelected && styles.selectedLabel}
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
  selectedLabel: { color: colors.themeColor, fontFamily: fonts.families2.bold },
});
