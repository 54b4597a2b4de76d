import { Camera, CameraView } from 'expo-camera';
import { type Ref, useImperativeHandle, useRef } from 'react';
import { Linking, StyleSheet } from 'react-native';

export type CameraSide = 'back' | 'front';

export interface Photo {
  uri: string;
  /** The file's name, where the phone gives one. */
  name?: string;
  width: number;
  height: number;
}

export interface CameraControl {
  /** Takes a JPEG of a quality between 0 and 1. */
  takePhoto: (quality: number) => Promise<Photo>;
}

export interface CameraPreviewProps {
  side: CameraSide;
  ref: Ref<CameraControl>;
}

/** True once the user allows the camera; an earlier answer is not asked for again. */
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
