/*
 * Joins the list of long uploads, which lives outside the app's state, with the signed-in employee
 * from that state. It draws one notice for all uploads of this employee and nothing if there are
 * none.
 */
import { useSyncExternalStore } from 'react';
import { ActivityIndicator } from 'react-native';
import { Notice } from '@/components/messages/Notice';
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
  // The least advanced upload counts: shares of 0.429 and 0.9 give "42%". Without the return
  // above, the minimum of an empty list would be Infinity.
  const share = Math.min(...mine.map((upload) => upload.share));
  // Uploads of other employees go on.
  const cancel = () => {
    for (const upload of mine) upload.cancel();
  };
  return (
    <Notice
      testID="uploadNotice"
      text={`${getText('uploading')} ${Math.floor(share * 100)}%`}
      button={{ testID: 'cancelUpload', text: getText('cancelUpload'), onPress: cancel }}
    >
      <ActivityIndicator size="small" color={colors.white} />
    </Notice>
  );
};
