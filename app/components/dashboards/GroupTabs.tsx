import { StyleSheet, View } from 'react-native';
import { CText } from '@/components/CText';
import { Touchable } from '@/components/Touchable';
import { colors } from '@/core/theme';

interface Props {
  names: readonly (string | null | undefined)[];
  /** Index of the selected tab. */
  selected: number;
  onSelect: (index: number) => void;
}

/** Tabs for all sales and for groups of them, three to a row. */
export const GroupTabs = ({ names, selected, onSelect }: Props) => (
  <View role="tablist" style={styles.tabs}>
    {names.map((name, index) => (
      <Touchable
        key={index}
        testID={`tabTestId-${index}`}
        role="tab"
        aria-selected={index === selected}
        onPress={() => onSelect(index)}
        style={[styles.tab, index === selected && styles.selected]}
      >
        <CText
          look="caption"
          color={index === selected ? colors.white : undefined}
          textMessage={name}
          numberOfLines={1}
        />
      </Touchable>
    ))}
  </View>
);

const styles = StyleSheet.create({
  tabs: { flexDirection: 'row', flexWrap: 'wrap' },
  tab: {
    width: '33%',
    minHeight: 44,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 6,
  },
  selected: { backgroundColor: colors.blackColor },
});
