import { Camera, CameraView } from 'expo-camera';
import { type Ref, useImperativeHandle, useRef, useState } from 'react';
import { Linking, StyleSheet } from 'react-native';
import { withinTimeLimit } from './withinTimeLimit';

export type CameraSide = 'back' | 'front';

export interface Photo {
  uri: string;
  /** Not known on all phones. */
  name?: string;
  width: number;
  height: number;
}

export interface CameraControl {
  /** Takes a JPEG with a quality from 0 to 1. */
  takePhoto: (quality: number) => Promise<Photo>;
}

export interface CameraPreviewProps {
  side: CameraSide;
  ref: Ref<CameraControl>;
}

/** Asks for the permission if necessary, and returns whether it is granted. */
export const requestPermission = async (): Promise<boolean> =>
  (await Camera.requestCameraPermissionsAsync()).granted;

export const openSettings = (): Promise<void> => Linking.openSettings();

/** While another app holds the camera, a tap soon gives up, and the preview keeps trying. */
const PATIENCE_MS = 5000;
const RETRY_MS = 1000;

/** A promise, and the function that resolves it. */
const createSignal = () => {
  let give = () => {};
  const given = new Promise<void>((resolve) => {
    give = resolve;
  });
  return { given, give };
};

export const CameraPreview = ({ side, ref }: CameraPreviewProps) => {
  const camera = useRef<CameraView>(null);
  const [ready] = useState(createSignal);
  useImperativeHandle(ref, () => ({
    takePhoto: async (quality) => {
      // Until then iPhones refuse, and Android never answers.
      await withinTimeLimit(ready.given, PATIENCE_MS, new Error('The camera is not ready'));
      if (!camera.current) throw new Error('The camera is closed');
      const photo = await camera.current.takePictureAsync({
        quality,
        shutterSound: false,
        // Cheap phones may lack the memory for a whole picture, and would take none.
        maxDownsampling: 4,
      });
      return { ...photo, name: photo.uri.split('/').pop() };
    },
  }));
  return (
    <CameraView
      ref={camera}
      style={StyleSheet.absoluteFill}
      facing={side}
      flash="auto"
      mute
      // Otherwise iPhones whose screen doesn't turn save photos in landscape on their side.
      responsiveOrientationWhenOrientationLocked
      onCameraReady={ready.give}
      // Android doesn't try again by itself. A new view would lose the camera as the old one closes.
      onMountError={() => setTimeout(() => camera.current?.resumePreview(), RETRY_MS)}
    />
  );
};
