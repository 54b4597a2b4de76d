import { phone } from '../phone';
import { getDocumentAsync } from './expo-document-picker';

export const launchImageLibraryAsync = async () => {
  const { canceled, assets } = await getDocumentAsync();
  const photos = assets?.map(({ name, size, ...photo }) => ({
    ...photo,
    fileName: name,
    fileSize: size,
    // It may swap the sides of an upright photo.
    width: phone.gallery.height,
    height: phone.gallery.width,
  }));
  return { canceled, assets: photos ?? null };
};
