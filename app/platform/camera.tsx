import { Camera, CameraView } from 'expo-camera';
import { type Ref, useImperativeHandle, useRef } from 'react';
import { Linking, StyleSheet } from 'react-native';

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

export const CameraPreview = ({ side, ref }: CameraPreviewProps) => {
  const camera = useRef<CameraView>(null);
  useImperativeHandle(ref, () => ({
    takePhoto: async (quality) => {
      if (!camera.current) throw new Error('The camera is closed');
      const photo = await camera.current.takePictureAsync({ quality });
      return { ...photo, name: photo.uri.split('/').pop() };
    },
  }));
  return (
    <CameraView ref={camera} style={StyleSheet.absoluteFill} facing={side} flash="auto" mute />
  );
};
