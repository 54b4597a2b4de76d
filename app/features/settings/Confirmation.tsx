/*
 * Lays out a picture, a question and a row of buttons for the sheets that confirm a sign-out or an
 * account deletion. The caller passes `Choice` buttons as children and keeps the logic.
 */
import type { ComponentProps, ReactNode } from 'react';
import { Image, type ImageSourcePropType, StyleSheet, View } from 'react-native';
import { Button } from '@/components/buttons/Button';
import { CText } from '@/components/CText';
import { colors, looks, readable } from '@/core/theme';
import { fontScaling } from '@/core/utils';

interface Props {
  picture: ImageSourcePropType;
  question: string;
  /** The buttons. */
  children: ReactNode;
}

/** Asks for confirmation of something that can't be undone. */
export const Confirmation = ({ picture, question, children }: Props) => (
  <View style={styles.content}>
    <Image source={picture} style={styles.picture} />
    <CText look="value" textMessage={question} style={styles.question} />
    <View style={styles.choices}>{children}</View>
  </View>
);

/**
 * The styles come after the spread, so a `containerStyle` or `textStyle` from the caller is
 * replaced. Without `outLined` the second entry of the array is falsy, which React Native ignores.
 */
export const Choice = (button: Omit<ComponentProps<typeof Button>, 'type'>) => (
  <Button
    {...button}
    containerStyle={[styles.choice, button.outLined && styles.outlined]}
    textStyle={[styles.label, button.outLined && styles.outlinedLabel]}
  />
);

/**
 * `flex: 1` gives the choices in a row equal widths. `outlined` and `outlinedLabel` override just
 * the colours and rely on standing later in the style arrays.
 */
const styles = StyleSheet.create({
  content: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', gap: 12, padding: 16 },
  picture: { width: 60, height: 60 },
  question: {
    lineHeight: fontScaling(24),
    textAlign: 'center',
  },
  choices: { alignSelf: 'stretch', flexDirection: 'row', gap: 12, marginTop: 4 },
  choice: {
    flex: 1,
    height: 44,
    paddingHorizontal: 6,
    borderRadius: 5,
    borderColor: colors.themeColor,
    backgroundColor: colors.themeColor,
  },
  outlined: { backgroundColor: colors.whiteColor },
  label: { ...looks.strong, color: colors.whiteColor },
  outlinedLabel: { color: readable(colors.themeColor) },
});
