import type { PickedFile } from './pick';

export type { PickedFile } from './pick';

/** Shared: opening it again cancels the previous selection. */
let input: HTMLInputElement | undefined;

/** Returns a blob address, which can be read like a file. */
const pick = (accept: string) =>
  new Promise<PickedFile | undefined>((resolve) => {
    input ??= document.createElement('input');
    input.type = 'file';
    input.accept = accept;
    input.value = '';
    input.oncancel = () => resolve(undefined);
    input.onchange = () => {
      const file = input?.files?.[0];
      resolve(
        file && {
          uri: URL.createObjectURL(file),
          name: file.name,
          size: file.size,
          type: file.type,
        },
      );
    };
    input.click();
  });

export const pickPhoto = () => pick('image/*');

export const pickClearPhoto = pickPhoto;

const LARGEST = 400;

/** A small photo for slow networks, just good enough to recognise something. */
export const pickSmallPhoto = async () => {
  const photo = await pickPhoto();
  if (!photo) return undefined;
  const picture = await createImageBitmap(await (await fetch(photo.uri)).blob());
  URL.revokeObjectURL(photo.uri);
  const scale = Math.min(1, LARGEST / Math.max(picture.width, picture.height));
  const canvas = new OffscreenCanvas(picture.width * scale, picture.height * scale);
  canvas.getContext('2d')?.drawImage(picture, 0, 0, canvas.width, canvas.height);
  const small = await canvas.convertToBlob({ type: 'image/jpeg', quality: 0.5 });
  return URL.createObjectURL(small);
};

/** An image, a PDF or a video. */
export const pickFile = () => pick('image/*,application/pdf,video/*');

export const pickAnyFile = () => pick('');
