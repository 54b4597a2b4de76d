import { useState } from 'react';
import { Image, StyleSheet } from 'react-native';
import { CText } from '@/components/CText';
import { CameraView } from '@/components/files/CameraView';
import { usePickerWait } from '@/components/files/usePickerWait';
import { closeBelow } from '@/components/sheets/ScreenModal';
import { SheetModal } from '@/components/sheets/Sheet';
import { Touchable } from '@/components/Touchable';
import { getText } from '@/core/texts';
import { Images } from '@/core/theme';
import type { Picture } from '@/core/theme/images';
import { pickSmallPhoto } from '@/platform/pick';

interface Props {
  isOnlyCamera: boolean;
  onClose: () => void;
  /** Receives the address of a new photo; undefined if there is none. */
  onPhoto: (uri?: string) => void;
}

/** Asks for the source of a photo: camera or, if allowed, gallery. */
export const PhotoSource = ({ isOnlyCamera, onClose, onPhoto }: Props) => {
  const [isCameraOpen, setCameraOpen] = useState(isOnlyCamera);
  // What another tap opens would close together with the sheet, and iPhones would freeze.
  const [isChosen, setChosen] = useState(false);
  const [wait, spinner] = usePickerWait();

  const pick = async () => {
    try {
      const uri = await wait(pickSmallPhoto);
      if (uri) onPhoto(uri);
    } catch {
      onPhoto();
    }
    onClose();
  };

  const closeAll = () => {
    setCameraOpen(false);
    closeBelow(onClose);
  };

  const camera = isCameraOpen ? (
    <CameraView
      onBackPress={closeAll}
      onCapturePress={(_, uri) => {
        onPhoto(uri);
        closeAll();
      }}
    />
  ) : null;
  if (isOnlyCamera) return camera;

  const option = (testID: string, text: string, icon: Picture, onPress: () => void) => (
    <Touchable
      testID={testID}
      disabled={isChosen}
      onPress={() => {
        setChosen(true);
        onPress();
      }}
      style={styles.option}
    >
      <Image source={icon} style={styles.icon} />
      <CText look="value" textMessage={text} />
    </Touchable>
  );
  const { camera: cameraIcon, gallary } = Images.attachementPicker;
  return (
    <SheetModal visible testID="modal" closeID="closeModal" flexValue={3.5} onClose={onClose}>
      {option('addImageFromCamera', getText('takePicture'), cameraIcon, () => setCameraOpen(true))}
      {option('addImageFromLibrary', getText('chooseFromGallery'), gallary, pick)}
      {spinner}
      {camera}
    </SheetModal>
  );
};

const styles = StyleSheet.create({
  option: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 16,
    minHeight: 64,
    paddingHorizontal: 20,
  },
  icon: { width: 40, height: 40 },
});
