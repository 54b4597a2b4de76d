import { StyleSheet, View } from 'react-native';
import { CText } from '@/components/CText';
import { Touchable } from '@/components/Touchable';
import { colors } from '@/core/theme';

interface Props {
  /** Titles, each another. */
  tabs: readonly string[];
  selected: string;
  onSelect: (title: string) => void;
}

/** The parts of a sheet, side by side over its width; a bar marks the open one. */
export const TabBar = ({ tabs, selected, onSelect }: Props) => (
  <View role="tablist" style={styles.bar}>
    {tabs.map((title) => {
      const isSelected = title === selected;
      return (
        <Touchable
          key={title}
          testID={`tab${title}`}
          role="tab"
          aria-selected={isSelected}
          onPress={() => onSelect(title)}
          style={styles.tab}
        >
          <CText
            look="strong"
            color={isSelected ? colors.themeColor : colors.grayVariant}
            textMessage={title}
            numberOfLines={1}
          />
          <View style={[styles.mark, isSelected && styles.marked]} />
        </Touchable>
      );
    })}
  </View>
);

const styles = StyleSheet.create({
  bar: { flexDirection: 'row', borderBottomWidth: 1, borderColor: colors.dividerColor },
  tab: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'space-between',
    height: 44,
    paddingTop: 12,
  },
  mark: { width: 80, maxWidth: '100%', height: 3, borderRadius: 2 },
  marked: { backgroundColor: colors.themeColor },
});
