/*
 * Lays out a black header with a title and a close button above a viewer that takes a PDF. The
 * address goes to `DocumentView` unchanged, so the screen can open before the file is there:
 * undefined and null reach the viewer as different states. Closing navigates back and leaves the
 * file to whoever supplied it.
 */
import { StatusBar, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { IconButton } from '@/components/buttons/IconButton';
import { CText } from '@/components/CText';
import { PDF } from '@/core/constants/shared';
import { navigateBack } from '@/core/navigation';
import { getText } from '@/core/texts';
import { colors, Images } from '@/core/theme';
import { fontScaling } from '@/core/utils';
import { DocumentView } from './DocumentView';

interface Props {
  /**
   * Limited to one line, so that a long title can't make the header higher.
   */
  title?: string | null;
  /** A local file. Undefined while it loads, null if that failed. */
  uri?: string | null;
}

/** A full-screen PDF. */
export const PdfScreen = ({ title, uri }: Props) => {
  // The header reaches up behind the status bar. Without this padding the title and the button
  // would lie under the clock or the notch.
  const { top } = useSafeAreaInsets();
  return (
    <View style={styles.screen}>
      <StatusBar barStyle="light-content" backgroundColor={colors.black} />
      <View style={[styles.header, { paddingTop: top }]}>
        <CText
          look="subtitle"
          color={colors.white}
          textMessage={title}
          numberOfLines={1}
          style={styles.title}
        />
        <IconButton
          name={getText('Close')}
          icon={Images.images.hoc.close}
          size={fontScaling(18)}
          tint={colors.white}
          onPress={() => navigateBack()}
          style={styles.close}
        />
      </View>
      <DocumentView
        type={PDF}
        uri={uri}
        failureText={getText('weAreFacingIssueToLoadAuditReport')}
      />
    </View>
  );
};

/**
 * The title's `flex: 1` takes the width that the button leaves, which keeps the button at the
 * right edge even if the title is empty.
 */
const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.whiteColor },
  header: { flexDirection: 'row', alignItems: 'center', backgroundColor: colors.black },
  title: { flex: 1, marginLeft: 20 },
  close: { width: 56, height: 48 },
});
