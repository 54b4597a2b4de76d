import { getDocumentAsync } from 'expo-document-picker';
import { type ImagePickerOptions, launchImageLibraryAsync } from 'expo-image-picker';

export interface PickedFile {
  uri: string;
  name: string;
  /** In bytes. */
  size: number;
  /** Such as "image/jpeg". */
  type: string;
}

/** Nothing if the user picks none. */
type Pick = () => Promise<PickedFile | undefined>;

let isPicking = false;

/** The phone shows one picker at a time: a second tap while it opens picks nothing. */
const alone =
  (pick: Pick): Pick =>
  async () => {
    if (isPicking) return undefined;
    isPicking = true;
    try {
      return await pick();
    } finally {
      isPicking = false;
    }
  };

const nameOf = (uri: string) => uri.split('/').pop() ?? '';

const pickImage = async (options?: ImagePickerOptions) => {
  const { assets } = await launchImageLibraryAsync({ ...options, mediaTypes: ['images'] });
  const [photo] = assets ?? [];
  return (
    photo && {
      ...photo,
      name: photo.fileName ?? nameOf(photo.uri),
      size: photo.fileSize ?? 0,
      type: photo.mimeType ?? 'image/jpeg',
    }
  );
};

export const pickPhoto = alone(() => pickImage());

/** Good enough to read what a screen says. */
export const pickClearPhoto = alone(() => pickImage({ quality: 0.6 }));

/** For bad networks, as good as it needs to be to recognise something. */
export const pickSmallPhoto = alone(() => pickImage({ quality: 0.5 }));

const pickDocument = async (type: string | string[]) => {
  const { assets } = await getDocumentAsync({ type });
  const [file] = assets ?? [];
  return file && { ...file, size: file.size ?? 0, type: file.mimeType ?? '' };
};

/** An image, a PDF or a video. */
export const pickFile = alone(() => pickDocument(['image/*', 'application/pdf', 'video/*']));

export const pickAnyFile = alone(() => pickDocument('*/*'));
