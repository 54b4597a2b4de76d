/*
 * Draws the sections as a horizontal strip of tabs. The parent owns the selection: it passes the
 * selected id in, and a press only reports the section through onSelect. The hook useInSight gets
 * that id and supplies the ref of the strip and a layout handler for each button.
 */
import { ScrollView, StyleSheet, View } from 'react-native';
import { CText } from '@/components/CText';
import { useInSight } from '@/components/lists/useInSight';
import { Touchable } from '@/components/Touchable';
import { colors, readable } from '@/core/theme';
import type { Section } from '@/features/sales/state';
import { hasMouse } from '@/platform/device';

interface Props {
  sections: readonly Section[];
  /** The id of the selected section. */
  selected?: number;
  /**
   * Gets the whole section, not just its id.
   */
  onSelect: (section: Section) => void;
  testID?: string;
}

/** A row of buttons that keeps the selected one visible. */
export const SectionButtons = ({ sections, selected, onSelect, testID }: Props) => {
  // Also shows a part of the previous button, so that people know it is there.
  const { strip, onLayoutOf } = useInSight(selected, 60);
  return (
    <ScrollView
      ref={strip}
      testID={testID}
      horizontal
      role="tablist"
      showsHorizontalScrollIndicator={hasMouse}
      style={styles.strip}
      contentContainerStyle={styles.row}
    >
      {sections.map((section) => {
        const { id, cardName } = section;
        // While nothing is selected, selected is undefined and no tab is highlighted. Ids must be
        // unique, as they are also the keys and identify the layouts.
        const isSelected = id === selected;
        return (
          <View key={id} testID="listItemTestId" style={styles.place} onLayout={onLayoutOf(id)}>
            <Touchable
              testID="screenName"
              role="tab"
              aria-selected={isSelected}
              onPress={() => onSelect(section)}
              style={[styles.button, isSelected && styles.selected]}
            >
              <CText
                look={isSelected ? 'strong' : 'label'}
                color={isSelected ? readable(colors.themeColor) : undefined}
                textMessage={cardName}
                numberOfLines={1}
              />
            </Touchable>
          </View>
        );
      })}
    </ScrollView>
  );
};

/**
 * A horizontal ScrollView grows by default, and flexGrow 0 stops it from taking spare height.
 * Within it, the row and the places do grow, so that a few buttons fill the whole width.
 */
const styles = StyleSheet.create({
  strip: { flexGrow: 0 },
  row: { flexGrow: 1, gap: 4 },
  place: { flexGrow: 1 },
  button: {
    alignItems: 'center',
    justifyContent: 'center',
    minHeight: 44,
    paddingHorizontal: 8,
    borderRadius: 8,
  },
  selected: { backgroundColor: colors.aliceBlue },
});
