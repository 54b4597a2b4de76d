import { phone } from '../phone';
import { pickCopy } from './expo-document-picker';

export const UIImagePickerPreferredAssetRepresentationMode = { Compatible: 'compatible' };

interface Options {
  preferredAssetRepresentationMode?: string;
}

export const launchImageLibraryAsync = async (options: Options = {}) => {
  const { canceled, assets } = await pickCopy();
  const isConverted =
    phone.system === 'ios' && options.preferredAssetRepresentationMode === 'compatible';
  const photos = assets?.map(({ name, size, mimeType, ...photo }) => ({
    ...photo,
    mimeType: isConverted ? mimeType.replace('heic', 'jpeg') : mimeType,
    fileName: isConverted ? name.replace('heic', 'jpg') : name,
    fileSize: size,
    // Swapped, as real pickers do with some upright photos.
    width: phone.gallery.height,
    height: phone.gallery.width,
  }));
  return { canceled, assets: photos ?? null };
};
