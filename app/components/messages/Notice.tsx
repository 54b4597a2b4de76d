import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { initialWindowMetrics } from 'react-native-safe-area-context';
import { CText } from '@/components/CText';
import { Touchable } from '@/components/Touchable';
import { colors } from '@/core/theme';

interface Props {
  testID: string;
  text: string;
  button: { testID: string; text: string; onPress: () => void };
  /** Stands before the text. */
  children?: ReactNode;
}

/** Lies below all screens and covers none of them. */
export const Notice = ({ testID, text, button, children }: Props) => (
  <View
    testID={testID}
    role="alert"
    style={[styles.notice, { paddingBottom: initialWindowMetrics?.insets.bottom }]}
  >
    {children}
    <CText
      look="body"
      color={colors.white}
      numberOfLines={4}
      style={styles.text}
      textMessage={text}
    />
    <Touchable testID={button.testID} style={styles.button} onPress={button.onPress}>
      <CText look="link" color={colors.white} textMessage={button.text} />
    </Touchable>
  </View>
);

const styles = StyleSheet.create({
  notice: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    paddingHorizontal: 16,
    backgroundColor: colors.primaryText,
  },
  text: { flexGrow: 1, flexShrink: 1, paddingVertical: 8 },
  button: { minHeight: 44, justifyContent: 'center' },
});
