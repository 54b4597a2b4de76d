import { File, Paths } from 'expo-file-system';
import { type Ref, useEffect, useImperativeHandle, useRef } from 'react';
import { phone } from '../phone';

export const Camera = {
  requestCameraPermissionsAsync: async () => ({ granted: phone.camera.allows }),
};

interface Control {
  resumePreview: () => void;
  takePictureAsync: () => Promise<{ uri: string; width: number; height: number }>;
}

interface Props {
  ref: Ref<Control>;
  onCameraReady?: () => void;
  onMountError?: () => void;
  responsiveOrientationWhenOrientationLocked?: boolean;
}

export const CameraView = ({ ref, onCameraReady, onMountError, ...props }: Props) => {
  const isReady = useRef(false);
  const start = () => {
    setTimeout(() => {
      isReady.current = !phone.camera.isHeld;
      if (isReady.current) onCameraReady?.();
      else onMountError?.();
    }, 500);
  };
  useEffect(start, []);
  useImperativeHandle(ref, () => ({
    // After an error Android tries again only then.
    resumePreview: start,
    takePictureAsync: async () => {
      // Like the package on Android.
      if (!isReady.current) await new Promise(() => {});
      if (!props.responsiveOrientationWhenOrientationLocked) {
        throw new Error('Photos in landscape would lie on their side');
      }
      phone.camera.photos += 1;
      const file = new File(Paths.cache, `${phone.camera.photos}.jpg`);
      file.write(phone.camera.picture, { encoding: 'base64' });
      return { uri: file.uri, width: 3000, height: 4000 };
    },
  }));
  return null;
};
