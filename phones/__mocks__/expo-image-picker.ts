import { phone } from '../phone';
import { getDocumentAsync } from './expo-document-picker';

export const launchImageLibraryAsync = async () => {
  const { canceled, assets } = await getDocumentAsync();
  const photos = assets?.map(({ name, size, ...photo }) => ({
    ...photo,
    fileName: name,
    fileSize: size,
    // Swapped, as real pickers do with some upright photos.
    width: phone.gallery.height,
    height: phone.gallery.width,
  }));
  return { canceled, assets: photos ?? null };
};
