import { File, Paths } from 'expo-file-system';
import { phone } from '../phone';

/** Copies the picked file to the app's storage, like the real one. */
export const getDocumentAsync = async () => {
  const { picked } = phone;
  // iPhones answer before it has slid away.
  phone.pickerGoneAt = Date.now() + (phone.system === 'ios' ? 500 : 0);
  if (!picked) return { canceled: true, assets: null };
  const { name, type: mimeType, bytes } = picked;
  const file = new File(Paths.cache, name);
  file.write(bytes);
  return { canceled: false, assets: [{ uri: file.uri, name, mimeType, size: bytes.length }] };
};
