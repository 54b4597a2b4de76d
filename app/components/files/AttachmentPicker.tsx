import { useState } from 'react';
import { Image, type ImageSourcePropType, StyleSheet, View } from 'react-native';
import { CText } from '@/components/CText';
import { ScreenContainerHOC } from '@/components/sheets/ScreenContainerHOC';
import { Touchable } from '@/components/Touchable';
import { navigateBack, useParams, watchScreen } from '@/core/navigation';
import { getText } from '@/core/texts';
import { colors, Images } from '@/core/theme';
import { fontScaling } from '@/core/utils';
import { showOKAlert } from '@/core/utils/alerts';
import type { Photo } from '@/platform/camera';
import { type PickedFile, pickFile, pickPhoto } from '@/platform/pick';
import { CameraView, readPhoto } from './CameraView';
import { usePickerWait } from './usePickerWait';

export type { PickedFile } from '@/platform/pick';

export interface AttachmentPickerParams {
  /** Receives the file. The caller checks its size. */
  onAttachmentSelected: (uri: string, file: PickedFile) => void;
}

/** Lets people attach a photo or a file. Closes after the first one. */
export const AttachmentPicker = () => {
  const { onAttachmentSelected } = useParams('ATTACHMENT_PICKER');
  const [isCameraOpen, setCameraOpen] = useState(false);
  const closeCamera = () => setCameraOpen(false);
  const [wait, spinner] = usePickerWait();

  const handleAttachment = async (source: () => Promise<PickedFile | undefined>) => {
    const isStillOpen = watchScreen();
    try {
      const file = await wait(source);
      if (!file || !isStillOpen()) return;
      onAttachmentSelected?.(file.uri, file);
      navigateBack();
    } catch (error) {
      const { message } = error as Error;
      showOKAlert(getText('error'), message || getText('attachmentNotPicked'));
    }
  };

  const takePhoto = (uri: string, capture?: Photo) => {
    closeCamera();
    handleAttachment(() => readPhoto(uri, capture));
  };

  const { gallary, files, camera } = Images.attachementPicker;
  return (
    <ScreenContainerHOC flexValue={2.5} isControlledNavigation onClosePress={navigateBack}>
      <CText
        look="title"
        role="heading"
        textMessage={getText('addAttachment')}
        style={styles.title}
      />
      <View style={styles.options}>
        <AttachmentOption
          testID="Photo_Gallery"
          label={getText('photoGallery')}
          icon={gallary}
          onPress={() => handleAttachment(pickPhoto)}
        />
        <AttachmentOption
          label={getText('files')}
          icon={files}
          onPress={() => handleAttachment(pickFile)}
        />
        <AttachmentOption
          label={getText('camera')}
          icon={camera}
          onPress={() => setCameraOpen(true)}
        />
      </View>
      {spinner}
      {isCameraOpen ? (
        <CameraView
          isFullMetaDataRequired
          onBackPress={closeCamera}
          onCapturePress={(_, uri, capture) => takePhoto(uri, capture)}
        />
      ) : null}
    </ScreenContainerHOC>
  );
};

interface OptionProps {
  onPress: () => void;
  icon: ImageSourcePropType;
  label: string;
  testID?: string;
}

const AttachmentOption = ({ onPress, icon, label, testID = '' }: OptionProps) => (
  <Touchable testID={testID} style={styles.option} onPress={onPress}>
    <View style={styles.circle}>
      <Image source={icon} style={styles.icon} />
    </View>
    <CText look="body" textMessage={label} numberOfLines={1} />
  </Touchable>
);

const styles = StyleSheet.create({
  title: {
    paddingTop: 20,
    paddingHorizontal: 20,
  },
  options: { flexGrow: 1, flexDirection: 'row', alignItems: 'center', paddingHorizontal: 10 },
  option: { flex: 1, alignItems: 'center', gap: 8 },
  circle: {
    width: fontScaling(64),
    height: fontScaling(64),
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderRadius: fontScaling(32),
    borderColor: colors.dividerColor,
  },
  icon: { width: fontScaling(54), height: fontScaling(54) },
});
