import { StyleSheet, View } from 'react-native';
import { CText } from '@/components/CText';
import { Touchable } from '@/components/Touchable';
import { colors } from '@/core/theme';

interface Props {
  /** The choices. They must be unique. */
  chips: readonly string[];
  selected: readonly string[];
  /** Selected chips show a cross, because a press deselects them. */
  hasCross?: boolean;
  onPress: (chip: string) => void;
  /** Prefix of the test identifiers. The index follows. */
  testID?: string;
}

/** Selectable chips that wrap onto several lines. */
export const Chips = ({ chips, selected, hasCross = false, onPress, testID }: Props) => (
  <View style={styles.chips}>
    {chips.map((chip, index) => {
      const isSelected = selected.includes(chip);
      return (
        <Touchable
          key={chip}
          testID={testID ? `${testID}${index}` : `chip${chip}`}
          role="checkbox"
          aria-checked={isSelected}
          aria-label={chip}
          onPress={() => onPress(chip)}
          style={[styles.chip, isSelected && styles.selected]}
        >
          <CText
            look="label"
            color={isSelected ? colors.white : colors.grayVariant}
            textMessage={hasCross && isSelected ? `${chip}  ×` : chip}
            numberOfLines={1}
          />
        </Touchable>
      );
    })}
  </View>
);

const styles = StyleSheet.create({
  chips: { flexDirection: 'row', flexWrap: 'wrap', gap: 10, maxWidth: '100%' },
  chip: {
    maxWidth: '100%',
    justifyContent: 'center',
    minHeight: 44,
    paddingHorizontal: 16,
    borderWidth: 1,
    borderRadius: 22,
    borderColor: colors.lightGray,
    backgroundColor: colors.white,
  },
  selected: { borderColor: colors.themeColor, backgroundColor: colors.themeColor },
});
