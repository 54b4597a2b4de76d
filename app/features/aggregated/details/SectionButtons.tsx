import { useEffect, useRef } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { CText } from '@/components/CText';
import { Touchable } from '@/components/Touchable';
import { colors, readable } from '@/core/theme';
import type { Section } from '@/features/sales/state';
import { hasMouse } from '@/platform/device';

interface Props {
  sections: readonly Section[];
  /** The id of the one that shows. */
  selected?: number;
  onSelect: (section: Section) => void;
  testID?: string;
}

/** What can be shown in one place, in a row; the chosen one keeps in sight. */
export const SectionButtons = ({ sections, selected, onSelect, testID }: Props) => {
  const strip = useRef<ScrollView>(null);
  const places = useRef(new Map<number, number>());
  const showSelected = () => {
    const x = selected !== undefined && places.current.get(selected);
    // With a part of the one before it, so that people see that there is one.
    if (typeof x === 'number') strip.current?.scrollTo({ x: Math.max(0, x - 60) });
  };
  useEffect(showSelected, [selected]);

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
        const isSelected = id === selected;
        return (
          <View
            key={id}
            testID="listItemTestId"
            style={styles.place}
            onLayout={({ nativeEvent }) => {
              places.current.set(id, nativeEvent.layout.x);
              if (isSelected) showSelected();
            }}
          >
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
