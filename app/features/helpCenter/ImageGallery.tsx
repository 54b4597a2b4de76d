import { useState } from 'react';
import { Image, StyleSheet } from 'react-native';
import { CText } from '@/components/CText';
import { addFile, MEGABYTE } from '@/components/files/addedFiles';
import { CameraView } from '@/components/files/CameraView';
import { usePickerWait } from '@/components/files/usePickerWait';
import { ShowToastMessage } from '@/components/messages/toast';
import { ScreenContainerHOC } from '@/components/sheets/ScreenContainerHOC';
import { Touchable } from '@/components/Touchable';
import { HELP_CENTER_LIST } from '@/core/constants/shared';
import { navigateBack, watchScreen } from '@/core/navigation';
import { getText } from '@/core/texts';
import { colors } from '@/core/theme';
import { showOKAlert } from '@/core/utils/alerts';
import { getFileSize } from '@/platform/files';
import { type PickedFile, pickClearPhoto } from '@/platform/pick';
import { openSession } from './helpRequest';

const MOST_MEGABYTES = 10;
const [FROM_GALLERY] = HELP_CENTER_LIST;

/** Adds a photo to a help request. */
export const ImageGallery = () => {
  const [session] = useState(openSession);
  const [isCameraOpen, setCameraOpen] = useState(false);
  const closeCamera = () => setCameraOpen(false);
  const [wait, spinner] = usePickerWait();

  const add = async (source: () => Promise<PickedFile | undefined>) => {
    const isStillOpen = watchScreen();
    try {
      const photo = await wait(source);
      if (!photo || !isStillOpen()) return;
      if (photo.size / MEGABYTE > MOST_MEGABYTES) ShowToastMessage(getText('imageSizeExceeds'));
      else await addFile(session, photo).catch(() => ShowToastMessage(getText('fileNotKept')));
      if (isStillOpen()) navigateBack();
    } catch (error) {
      showOKAlert(getText('error'), `${getText('imagePickerError')} ${(error as Error).message}`);
    }
  };

  const takePhoto = (uri: string) => {
    closeCamera();
    add(async () => ({
      uri,
      name: 'photo.jpg',
      type: 'image/jpeg',
      size: await getFileSize(uri),
    }));
  };

  return (
    <ScreenContainerHOC flexValue={4} onClosePress={navigateBack}>
      {HELP_CENTER_LIST.map((entry, position) => (
        <Touchable
          key={entry.id}
          testID="imageSelectionListTestId"
          onPress={() => (entry === FROM_GALLERY ? add(pickClearPhoto) : setCameraOpen(true))}
          style={[styles.row, position > 0 && styles.divided]}
        >
          <Image source={entry.icon} style={styles.icon} />
          <CText look="value" testID="getHelpID" textMessage={entry.text} numberOfLines={1} />
        </Touchable>
      ))}
      {spinner}
      {isCameraOpen ? (
        <CameraView onBackPress={closeCamera} onCapturePress={(_, uri) => takePhoto(uri)} />
      ) : null}
    </ScreenContainerHOC>
  );
};

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    flexGrow: 1,
    alignItems: 'center',
    gap: 12,
    minHeight: 60,
    marginHorizontal: 20,
  },
  divided: { borderTopWidth: 1, borderColor: colors.dividerColor },
  icon: { width: 36, height: 36 },
});
