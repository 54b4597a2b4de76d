import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import { CText } from '@/components/CText';
import { getText } from '@/core/texts';
import { colors } from '@/core/theme';

interface Props {
  showError?: boolean;
  errorMessage?: string;
  leftTitleStyle?: StyleProp<TextStyle>;
  style?: StyleProp<ViewStyle>;
}

/** The error message below a field. */
export const ValidateField = ({
  showError = false,
  errorMessage = getText('mandatoryField'),
  leftTitleStyle,
  style,
}: Props) => (
  <View testID="textInputErrorTestId" aria-live="polite" style={style}>
    {showError ? (
      <CText
        look="caption"
        color={colors.errorText}
        testID="errorTextId"
        textMessage={errorMessage}
        style={[styles.error, leftTitleStyle]}
      />
    ) : null}
  </View>
);

const styles = StyleSheet.create({
  error: {
    marginTop: 4,
  },
});
