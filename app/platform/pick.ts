import { getDocumentAsync } from 'expo-document-picker';
import { ImageManipulator } from 'expo-image-manipulator';
import {
  UIImagePickerPreferredAssetRepresentationMode as Format,
  type ImagePickerOptions,
  launchImageLibraryAsync,
} from 'expo-image-picker';
import { Platform } from 'react-native';
import { getFileSize } from './files';

export interface PickedFile {
  /** On Android the file may still be in a cloud. */
  uri: string;
  name: string;
  /** In bytes; 0 if unknown. */
  size: number;
  /** Such as "image/jpeg". */
  type: string;
}

/** Undefined if nothing was selected. */
type Pick<Picked = PickedFile> = () => Promise<Picked | undefined>;

let isPicking = false;

/** Only one picker can be open. A second tap selects nothing. */
const alone =
  <Picked>(pick: Pick<Picked>): Pick<Picked> =>
  async () => {
    if (isPicking) return undefined;
    isPicking = true;
    try {
      return await pick();
    } finally {
      isPicking = false;
    }
  };

/** Longer than a picker takes to slide away. */
const CLOSING_MS = 700;

/**
 * iPhones answer while the picker is still closing. A sheet that the app closes at that time would
 * stay, invisible, and block all taps.
 */
const untilClosed = async <Answer>(picker: Promise<Answer>): Promise<Answer> => {
  try {
    return await picker;
  } finally {
    if (Platform.OS === 'ios') await new Promise((resolve) => setTimeout(resolve, CLOSING_MS));
  }
};

const nameOf = (uri: string) => uri.split('/').pop() ?? '';

/** Formats that neither the app nor many computers can show. */
const TOO_NEW = /^image\/(hei[cf]|webp|avif)/;

/** A quality at which the text on a screenshot is readable. */
const CLEAR = 0.6;

const toJpeg = async (photo: PickedFile): Promise<PickedFile> => {
  if (!TOO_NEW.test(photo.type)) return photo;
  try {
    const picture = await ImageManipulator.manipulate(photo.uri).renderAsync();
    const { uri } = await picture.saveAsync({ compress: CLEAR });
    picture.release();
    const name = photo.name.replace(/(\.\w+)?$/, '.jpg');
    return { uri, name, type: 'image/jpeg', size: await getFileSize(uri) };
  } catch {
    // The phone lacks the memory. Others may still be able to open the photo.
    return photo;
  }
};

const pickImage = async (options?: ImagePickerOptions): ReturnType<Pick> => {
  const picker = launchImageLibraryAsync({
    ...options,
    mediaTypes: ['images'],
    // iPhones keep photos as HEIC, which this app and most others can't show: they give a JPEG.
    preferredAssetRepresentationMode: Format.Compatible,
  });
  const { assets } = await untilClosed(picker);
  const [photo] = assets ?? [];
  return (
    photo && {
      ...photo,
      name: photo.fileName ?? nameOf(photo.uri),
      // Some phones report none, or that of the photo before it was compressed.
      size: await getFileSize(photo.uri),
      type: photo.mimeType ?? 'image/jpeg',
    }
  );
};

const pickJpeg = async (options?: ImagePickerOptions): ReturnType<Pick> => {
  const photo = await pickImage(options);
  return photo && toJpeg(photo);
};

export const pickPhoto = alone(() => pickJpeg());

export const pickClearPhoto = alone(() => pickJpeg({ quality: CLEAR }));

const LARGEST = 400;

/** A small photo for slow networks, just good enough to recognise something. */
export const pickSmallPhoto = alone(async () => {
  const photo = await pickImage();
  if (!photo) return undefined;
  // The picker may report swapped sides for upright photos, so they are measured.
  const whole = await ImageManipulator.manipulate(photo.uri).renderAsync();
  const { width, height } = whole;
  const size =
    width > height ? { width: Math.min(width, LARGEST) } : { height: Math.min(height, LARGEST) };
  const small = await ImageManipulator.manipulate(whole).resize(size).renderAsync();
  whole.release();
  return (await small.saveAsync({ compress: 0.5 })).uri;
});

const pickDocument = async (type: string | string[]): ReturnType<Pick> => {
  // On Android the picker's own copy would freeze the app until a cloud has sent the whole file.
  const copyToCacheDirectory = Platform.OS !== 'android';
  const { assets } = await untilClosed(getDocumentAsync({ type, copyToCacheDirectory }));
  const [file] = assets ?? [];
  return file && { ...file, size: file.size ?? 0, type: file.mimeType ?? '' };
};

/** An image, a PDF or a video. */
export const pickFile = alone(async () => {
  const file = await pickDocument(['image/*', 'application/pdf', 'video/*']);
  return file && toJpeg(file);
});

export const pickAnyFile = alone(() => pickDocument('*/*'));
