import { Directory, File, Paths } from 'expo-file-system';
import { phone } from '../phone';

/** Copies the picked file to the app's storage, like the real picker. */
export const pickCopy = async (folder = Paths.cache) => {
  const { picked } = phone;
  // iPhones answer before it has slid away.
  phone.pickerGoneAt = Date.now() + (phone.system === 'ios' ? 500 : 0);
  if (!picked) return { canceled: true, assets: null };
  const { name, type: mimeType, bytes } = picked;
  folder.create({ intermediates: true, idempotent: true });
  const file = new File(folder, name);
  file.write(bytes);
  return { canceled: false, assets: [{ uri: file.uri, name, mimeType, size: bytes.length }] };
};

export const getDocumentAsync = (options: { copyToCacheDirectory?: boolean } = {}) => {
  if (phone.system === 'ios') return pickCopy();
  if (options.copyToCacheDirectory !== false) {
    throw new Error('The app would freeze until a cloud has sent the file');
  }
  return pickCopy(new Directory('content://cloud/document/'));
};
