/*
 * Shows a centred picture with a message and, if the caller can repeat its requests, a refresh
 * button. It holds no state: the props alone decide what appears.
 */
import { Image, StyleSheet, View } from 'react-native';
import { OloHWButton } from '@/components/buttons/OloHWButton';
import { CText } from '@/components/CText';
import { getText } from '@/core/texts';
import { Images } from '@/core/theme';

const { explainationGreyIcon, searchError } = Images.incentives;

interface Props {
  /**
   * Replaces the standard text about targets that are still to come. An empty string counts as no
   * error.
   */
  error?: string;
  /**
   * Changes only the picture and its size; the text still depends on `error`.
   */
  isFromSearch?: boolean;
  /** Repeats the failed requests. */
  onRetry?: () => void;
}

/** Shown if figures or people are missing. */
export const IncentivesErrorOrNoDataView = ({ error, isFromSearch = false, onRetry }: Props) => (
  <View style={styles.view}>
    <Image
      testID="image"
      source={isFromSearch ? searchError : explainationGreyIcon}
      resizeMode="contain"
      style={isFromSearch ? styles.searchPicture : styles.picture}
    />
    <CText
      look="message"
      textMessage={error || getText('targetForSelectedQuarterToBeUpdatedSoon')}
      style={styles.text}
    />
    {onRetry ? (
      <OloHWButton testID="retryBtn" label={getText('refresh')} onPress={onRetry} />
    ) : null}
  </View>
);

const styles = StyleSheet.create({
  view: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', gap: 16, padding: 30 },
  picture: { width: 80, height: 80 },
  searchPicture: { width: 50, height: 45 },
  text: { textAlign: 'center' },
});
