import { File, Paths } from 'expo-file-system';
import { phone } from '../phone';

/** The picked file is copied to where the app can read it. */
export const getDocumentAsync = async () => {
  const { picked } = phone;
  if (!picked) return { canceled: true, assets: null };
  const { name, type: mimeType, bytes } = picked;
  const file = new File(Paths.cache, name);
  file.write(bytes);
  return { canceled: false, assets: [{ uri: file.uri, name, mimeType, size: bytes.length }] };
};
