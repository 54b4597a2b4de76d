import { getDocumentAsync } from './expo-document-picker';

export const launchImageLibraryAsync = async () => {
  const { canceled, assets } = await getDocumentAsync();
  const photos = assets?.map(({ name, size, ...photo }) => ({
    ...photo,
    fileName: name,
    fileSize: size,
    width: 4000,
    height: 3000,
  }));
  return { canceled, assets: photos ?? null };
};
