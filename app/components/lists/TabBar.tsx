import { ScrollView, StyleSheet, View } from 'react-native';
import { CText } from '@/components/CText';
import { Touchable } from '@/components/Touchable';
import { colors } from '@/core/theme';
import { showCount } from '@/core/utils';

interface Props {
  /** Must be unique. */
  tabs: readonly string[];
  /** The number of entries of each tab, as far as it is known. */
  counts?: readonly (number | undefined)[];
  selected: string;
  onSelect: (title: string) => void;
  testID?: string;
  /** Test identifiers of the tabs and of their titles; by default made from the titles. */
  tabID?: string;
  titleID?: string;
}

/** Tabs over the full width of a sheet, with a bar below the selected one. */
export const TabBar = ({ testID, tabs, counts, selected, onSelect, tabID, titleID }: Props) => (
  <ScrollView
    testID={testID}
    horizontal
    keyboardShouldPersistTaps="handled"
    role="tablist"
    bounces={false}
    showsHorizontalScrollIndicator={false}
    style={styles.bar}
    contentContainerStyle={styles.tabs}
  >
    {tabs.map((title, index) => {
      const isSelected = title === selected;
      const color = isSelected ? colors.themeColor : colors.grayVariant;
      return (
        <Touchable
          key={title}
          testID={tabID ?? `tab${title}`}
          role="tab"
          aria-selected={isSelected}
          onPress={() => onSelect(title)}
          style={styles.tab}
        >
          <View style={styles.title}>
            <CText
              testID={titleID}
              look="strong"
              color={color}
              textMessage={title}
              numberOfLines={1}
            />
            {counts ? (
              <CText look="caption" color={color} textMessage={` (${showCount(counts[index])})`} />
            ) : null}
          </View>
          <View style={[styles.mark, isSelected && styles.marked]} />
        </Touchable>
      );
    })}
  </ScrollView>
);

const styles = StyleSheet.create({
  bar: { flexGrow: 0, flexShrink: 0, borderBottomWidth: 1, borderColor: colors.dividerColor },
  tabs: { flexGrow: 1, gap: 8 },
  tab: {
    flexGrow: 1,
    alignItems: 'center',
    justifyContent: 'space-between',
    height: 44,
    paddingTop: 12,
  },
  title: { flexDirection: 'row', alignItems: 'center' },
  mark: { width: 80, maxWidth: '100%', height: 3, borderRadius: 2 },
  marked: { backgroundColor: colors.themeColor },
});
