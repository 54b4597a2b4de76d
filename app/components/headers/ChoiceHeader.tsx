import { StyleSheet, View } from 'react-native';
import { Button } from '@/components/buttons/Button';
import { CText } from '@/components/CText';
import { colors, looks } from '@/core/theme';

interface Props {
  title: string;
  choices?: readonly string[];
  /** Index of the selected one. */
  selected?: number;
  onSelect?: (index: number) => void;
}

/** The title of a home card, with a choice of what the card shows. */
export const ChoiceHeader = ({ title, choices = [], selected = 0, onSelect }: Props) => (
  <View style={styles.header}>
    <CText look="strong" role="heading" textMessage={title} style={styles.title} />
    {choices.map((choice, index) => (
      <Button
        key={choice}
        role="tab"
        aria-selected={index === selected}
        text={choice}
        disabled={index !== selected}
        onPress={() => onSelect?.(index)}
        containerStyle={styles.choice}
        disabledContainerStyle={styles.other}
        textStyle={styles.text}
        disabledTextStyle={styles.otherText}
      />
    ))}
  </View>
);

const styles = StyleSheet.create({
  header: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    gap: 8,
    marginBottom: 12,
    paddingHorizontal: 16,
  },
  title: { flexGrow: 1, letterSpacing: 1 },
  choice: {
    // Three of them fit beside a title, also on a small phone.
    paddingHorizontal: 8,
    borderRadius: 6,
    borderColor: colors.themeColor,
    backgroundColor: colors.themeColor,
  },
  other: { borderColor: colors.buttonNewBackgroud, backgroundColor: colors.buttonNewBackgroud },
  text: { ...looks.caption, color: colors.whiteColor },
  otherText: { color: colors.grayVariant },
});
