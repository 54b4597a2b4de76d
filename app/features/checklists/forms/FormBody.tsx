import type { ReactNode } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { colors } from '@/core/theme';
import { Coverable } from '@/platform/Coverable';

interface Props {
  /** Nobody may answer meanwhile: what is being sent has been read already. */
  isSubmitting: boolean;
  children: ReactNode;
}

/** What is below a form's title. */
export const FormBody = ({ isSubmitting, children }: Props) => (
  <View style={styles.body}>
    <Coverable isCovered={isSubmitting}>{children}</Coverable>
    {isSubmitting ? (
      <View testID="submitting" style={styles.cover}>
        <ActivityIndicator size="large" color={colors.themeColor} />
      </View>
    ) : null}
  </View>
);

const styles = StyleSheet.create({
  body: { flexGrow: 1, flexShrink: 1, flexBasis: 0 },
  cover: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.transparentWhite88,
  },
});
