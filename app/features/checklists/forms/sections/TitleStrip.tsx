import { ScrollView, StyleSheet, View } from 'react-native';
import { CText } from '@/components/CText';
import { useInSight } from '@/components/lists/useInSight';
import { Touchable } from '@/components/Touchable';
import { colors, fonts, readable } from '@/core/theme';

interface Props {
  titles: { text: string; label?: string; color?: string }[];
  selected: number;
  selectedColor: string;
  onPress: (index: number) => void;
}

/** The titles of the sections as tabs. Scrolls to the selected one. */
export const TitleStrip = ({ titles, selected, selectedColor, onPress }: Props) => {
  const { strip, onLayoutOf } = useInSight(selected, MARGIN);
  return (
    <ScrollView
      ref={strip}
      horizontal
      role="list"
      showsHorizontalScrollIndicator={false}
      keyboardShouldPersistTaps="handled"
      style={styles.strip}
      contentContainerStyle={styles.titles}
    >
      {titles.map(({ text, label = text, color: own }, index) => {
        const isSelected = index === selected;
        const color = own ?? (isSelected && selectedColor);
        return (
          <Touchable
            key={text}
            testID={`section${index}`}
            role="listitem"
            aria-current={isSelected ? 'step' : undefined}
            // Phones don't know `aria-current`.
            aria-selected={isSelected}
            aria-label={label}
            onPress={() => onPress(index)}
            onLayout={onLayoutOf(index)}
            style={styles.title}
          >
            <CText
              look="strong"
              color={color ? readable(color) : colors.grayVariant}
              textMessage={text}
              numberOfLines={1}
              style={Boolean(color) && styles.bold}
            />
            <View style={[styles.bar, isSelected && { backgroundColor: selectedColor }]} />
          </Touchable>
        );
      })}
    </ScrollView>
  );
};

const MARGIN = 20;

const styles = StyleSheet.create({
  strip: { flexGrow: 0, borderBottomWidth: 1, borderBottomColor: colors.dividerColor },
  titles: { gap: 20, paddingHorizontal: MARGIN },
  title: { minHeight: 44, justifyContent: 'center' },
  bold: { fontFamily: fonts.families2.bold },
  bar: { position: 'absolute', left: 0, right: 0, bottom: 0, height: 3, borderRadius: 2 },
});
