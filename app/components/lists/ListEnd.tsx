import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { OloHWButton } from '@/components/buttons/OloHWButton';
import { CText } from '@/components/CText';
import { getText } from '@/core/texts';
import { colors } from '@/core/theme';
import { isEmpty } from '@/core/utils';
import type { ServerError } from '@/network/apiClient';

interface Props {
  isLoading: boolean;
  error: ServerError;
  onRetry: () => void;
}

/** The end of a paged list: a loader for the next page, or a retry if it failed. */
export const ListEnd = ({ isLoading, error, onRetry }: Props) => {
  if (isLoading) return <ActivityIndicator color={colors.themeColor} style={styles.end} />;
  return isEmpty(error) ? null : (
    <View style={styles.end}>
      <CText look="caption" textMessage={getText('someErrorOccMsg')} style={styles.text} />
      <OloHWButton testID="retryPageBtn" label={getText('refresh')} onPress={onRetry} />
    </View>
  );
};

const styles = StyleSheet.create({
  end: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 10,
    minHeight: 44,
  },
  text: {
    flexShrink: 1,
  },
});
