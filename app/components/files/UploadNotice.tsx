import { useSyncExternalStore } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { initialWindowMetrics } from 'react-native-safe-area-context';
import { CText } from '@/components/CText';
import { Touchable } from '@/components/Touchable';
import { getLoggedInEmpId } from '@/core/session';
import { getText } from '@/core/texts';
import { colors } from '@/core/theme';
import { getLongUploads, onLongUploads } from '@/network/upload';
import { useAppState } from '@/state/hooks';

/** Shows the progress of long uploads below all screens, with a button that cancels them. */
export const UploadNotice = () => {
  const all = useSyncExternalStore(onLongUploads, getLongUploads);
  const employee = useAppState(getLoggedInEmpId);
  const mine = all.filter(({ owner }) => owner === employee);
  if (!mine.length) return null;
  const share = Math.min(...mine.map((upload) => upload.share));
  const cancel = () => {
    for (const upload of mine) upload.cancel();
  };
  return (
    <View
      testID="uploadNotice"
      style={[styles.notice, { paddingBottom: initialWindowMetrics?.insets.bottom }]}
    >
      <ActivityIndicator size="small" color={colors.white} />
      <CText
        look="body"
        color={colors.white}
        style={styles.text}
        textMessage={`${getText('uploading')} ${Math.floor(share * 100)}%`}
      />
      <Touchable testID="cancelUpload" style={styles.button} onPress={cancel}>
        <CText look="link" color={colors.white} textMessage={getText('cancelUpload')} />
      </Touchable>
    </View>
  );
};

const styles = StyleSheet.create({
  notice: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    paddingHorizontal: 16,
    backgroundColor: colors.primaryText,
  },
  text: { flexGrow: 1, flexShrink: 1 },
  button: { minHeight: 44, justifyContent: 'center' },
});
