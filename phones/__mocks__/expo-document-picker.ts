import { File, Paths } from 'expo-file-system';
import { phone } from '../phone';

/** Copies the picked file to the app's storage, like the real one. */
export const getDocumentAsync = async () => {
  const { picked } = phone;
  if (!picked) return { canceled: true, assets: null };
  const { name, type: mimeType, bytes } = picked;
  const file = new File(Paths.cache, name);
  file.write(bytes);
  return { canceled: false, assets: [{ uri: file.uri, name, mimeType, size: bytes.length }] };
};
