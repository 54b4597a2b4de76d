import { getStore } from '@/core/store';
import { isKept, nameOf } from '@/platform/keptAddress';
import { keepFile, readKept, type Source, tidyKept } from '@/platform/keptFiles';
import { questionsOf, sectionsOf, withSections } from './document';
import type { ChecklistDocument, Question } from './records';

/**
 * Photos and files are stored on the phone, and the state holds their addresses. They are read when
 * the checklist is sent. Files are never changed, so an address always refers to the same picture.
 */
const FOLDER = 'checklists/';

/** A colleague's text may look like the address of another file of this phone. */
const isOwnFile = (value: unknown): value is string =>
  isKept(value) && nameOf(value).startsWith(FOLDER) && !value.includes('..');

let count = 0;
const newName = () => `${Date.now()}_${count++}`;

/** The picked files that are still being stored. */
const waiting = new Set<string>();

/** True while a picked file is being stored. That takes long if it comes from a cloud. */
export const isAddingFile = () => waiting.size > 0;

/** For a form that opens: a file that never comes holds up neither other checklists nor this one. */
export const stopWaitingForFiles = () => waiting.clear();

/** Stores a file for an answer and returns its address. */
export const keepAnswerFile = async (source: Source, extension = 'png'): Promise<string> => {
  const name = `${FOLDER}added/${newName()}.${extension}`;
  if ('uri' in source) waiting.add(name);
  try {
    return await keepFile(name, source);
  } finally {
    waiting.delete(name);
  }
};

const PHOTO = 'data:image/png;base64,';

const inOrder = async <T, Result>(
  list: readonly T[],
  change: (one: T, index: number) => Promise<Result>,
) => {
  const changed: Result[] = [];
  for (const [index, one] of list.entries()) changed.push(await change(one, index));
  return changed;
};

const keepPhoto = async (photo: string | null, name: string) => {
  if (photo === null || /^(file|https?):/.test(photo)) return photo;
  try {
    return await keepFile(name, { base64: photo.split(',').at(-1) ?? '' });
  } catch {
    // The storage is full: keep the photo in the document.
    return photo;
  }
};

const NESTED = ['detailsYes', 'detailsNo', 'details'] as const;

/** Replaces the Base64 photos of a document by files. */
export const convertBase64ImagesInChecklist = async (
  document: ChecklistDocument,
): Promise<ChecklistDocument> => {
  const folder = `${FOLDER}${newName()}/`;

  const sections = await inOrder(sectionsOf(document), async (section, position) => {
    const slug = (section.sectionName ?? '').replace(/\s+/g, '_').toLowerCase();
    const data = await inOrder(questionsOf(section), (question, index) => {
      let photos = 0;
      const nameOf = (kind: string) =>
        `image_section${position}_item${index}_${`${kind}_${slug}_${photos++}`.replace(/\W/g, '')}.png`;
      const convert = async (one: Question, kind = 'image_capture'): Promise<Question> => {
        const changed = { ...one };
        if (Array.isArray(one.imagesUploaded)) {
          const held = one.imagesUploaded.filter((photo) => photo === null || photo?.trim?.());
          changed.imagesUploaded = await inOrder(held, (photo) =>
            keepPhoto(photo, folder + nameOf(kind)),
          );
        }
        if (one.imageUpload) changed.imageUpload = await convert(one.imageUpload, 'image_upload');
        for (const list of NESTED) {
          if (Array.isArray(one[list])) {
            changed[list] = await inOrder(one[list], (detail) => convert(detail));
          }
        }
        return changed;
      };
      return convert(question);
    });
    return { ...section, data };
  });
  return withSections(document, sections);
};

/** Undefined if the file is gone. Rejects if it can't be read now, so that it can be retried. */
const readPhoto = async (address: string) => {
  const file = await readKept(address);
  if (!file) return null;
  return (address.endsWith('.png') ? PHOTO : `data:${file.type};base64,`) + file.base64;
};

/**
 * Replaces the addresses by the files' content. Servers expect the photos of checklists without
 * sections as mere Base64.
 */
export const convertLocalImagesToBase64InChecklist = async <T extends object>(
  submission: T,
  isBare = false,
): Promise<T> => {
  const addresses = new Set<string>();
  const text = JSON.stringify(submission, (_, value) => {
    if (isOwnFile(value)) addresses.add(value);
    return value;
  });
  const files = new Map<unknown, string | null>();
  for (const address of addresses) files.set(address, await readPhoto(address));
  return JSON.parse(text, (key, value) => {
    if (files.has(value)) return files.get(value);
    const isStripped = isBare && key === 'imagesUploaded' && Array.isArray(value);
    return isStripped ? value.map((photo) => photo?.replace(PHOTO, '') ?? null) : value;
  });
};

/** Deletes files that neither a draft nor the queue nor the open checklist refers to. */
export const tidyPhotos = () => {
  const { draftState, ChecklistState } = getStore().getState();
  const { offlineSyncRequestQueue, checklistDetail } = ChecklistState;
  const held = JSON.stringify([draftState.typed, offlineSyncRequestQueue, checklistDetail]);
  return tidyKept(FOLDER, (address) => held.includes(address));
};
