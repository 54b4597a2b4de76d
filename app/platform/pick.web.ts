import type { PickedFile } from './pick';

export type { PickedFile } from './pick';

/** One for all: opening it again gives up the pick before. */
let input: HTMLInputElement | undefined;

/** The address stands for the file itself: reading it gives the bytes. */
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

/** An image, a PDF or a video. */
export const pickFile = () => pick('image/*,application/pdf,video/*');
