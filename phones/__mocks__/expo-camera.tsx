import { File, Paths } from 'expo-file-system';
import { type Ref, useImperativeHandle } from 'react';
import { phone } from '../phone';

export const Camera = {
  requestCameraPermissionsAsync: async () => ({ granted: phone.camera.allows }),
};

interface Control {
  takePictureAsync: () => Promise<{ uri: string; width: number; height: number }>;
}

export const CameraView = ({ ref }: { ref: Ref<Control> }) => {
  useImperativeHandle(ref, () => ({
    takePictureAsync: async () => {
      phone.camera.photos += 1;
      const file = new File(Paths.cache, `${phone.camera.photos}.jpg`);
      file.write(phone.camera.picture, { encoding: 'base64' });
      return { uri: file.uri, width: 3000, height: 4000 };
    },
  }));
  return null;
};
