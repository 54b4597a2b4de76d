import { File, Paths } from 'expo-file-system';
import { phone } from '../phone';

interface Size {
  width: number;
  height: number;
}

/** The size is part of the name. */
const save = ({ width, height }: Size) => {
  const file = new File(Paths.cache, `${width}x${height}.jpg`);
  file.write(phone.camera.picture, { encoding: 'base64' });
  return { uri: file.uri, width, height };
};

const manipulate = (source: string | Size) => {
  let size = typeof source === 'string' ? phone.gallery : source;
  const context = {
    resize: ({ width, height }: Partial<Size>) => {
      const scale = width ? width / size.width : (height ?? size.height) / size.height;
      size = { width: size.width * scale, height: size.height * scale };
      return context;
    },
    renderAsync: async () => ({ ...size, saveAsync: async () => save(size), release: () => {} }),
  };
  return context;
};

export const ImageManipulator = { manipulate };
