import { DOCUMENT_UPLOAD_SIZE } from '@/core/constants/shared';
import { getStore } from '@/core/store';
import { getText } from '@/core/texts';
import { keepFile, tidyKept } from '@/platform/keptFiles';
import type { PickedFile } from '@/platform/pick';
import type { Draft } from '@/state/drafts';

/** A stored file: `url` is its path in the document service, `fileType` such as "PDF". */
export type Attachment = Partial<{ url: string; fileType: string }>;

/**
 * A file of a form. It is copied to the app's storage when it is picked, so that it survives a
 * restart and an outage. It has a `url` once it is uploaded.
 */
export interface AddedFile extends Attachment {
  /** The local address. Files that the form was opened with have none. */
  address?: string;
  name?: string;
  /** Such as "image/png". */
  mediaType?: string;
  /** In bytes; 0 if unknown. */
  size?: number;
  /** People have cancelled its upload: it waits until they start it again. */
  isCancelled?: boolean;
}

/** The draft of a form with attachments. Drafts with more fields fit, too. */
export type FilesDraft = Pick<Draft<{ attachments: AddedFile[] }>, keyof Draft<object>>;

export const MOST_FILES = 5;
export const MEGABYTE = 1_048_576;

const FOLDER = 'attachments/';

/** The reason why the document service refuses a file, if it is too large. */
export const refuseLarge = (size: number) =>
  size / MEGABYTE >= DOCUMENT_UPLOAD_SIZE ? getText('docSizeExceeds') : undefined;

const TYPES = ['PNG', 'JPG', 'MP4', 'PDF', 'JPEG'];

/** "PDF" for "application/pdf". Types that can't be displayed are returned as they are. */
const getDocExtension = (mediaType = '') => {
  const found = TYPES.findLast((type) => mediaType.toUpperCase().includes(type));
  return found === 'JPEG' ? 'JPG' : (found ?? mediaType);
};

export const keyOf = ({ address, url }: AddedFile) => address ?? url ?? '';

/** Reads the files again, because others may have been added or removed meanwhile. */
export const changeFiles = (draft: FilesDraft, change: (files: AddedFile[]) => AddedFile[]) =>
  draft.set('attachments', change(draft.get('attachments')));

let count = 0;

export const addFile = async (draft: FilesDraft, { uri, name, size, type }: PickedFile) => {
  const [, extension = 'bin'] = /\.(\w{1,5})$/.exec(name) ?? [];
  const address = await keepFile(`${FOLDER}${Date.now()}_${count++}.${extension}`, { uri });
  const file = { address, name, size, mediaType: type, fileType: getDocExtension(type) };
  changeFiles(draft, (held) => (held.length < MOST_FILES ? [...held, file] : held));
};

/** In the format of request bodies. */
export const toAttachments = (files: readonly AddedFile[]): Attachment[] =>
  files.map(({ url, fileType }) => ({ url, fileType }));

/** Deletes local files that no form refers to. */
export const tidyAttachments = () => {
  const held = JSON.stringify(getStore().getState().draftState.typed);
  return tidyKept(FOLDER, (address) => held.includes(address));
};
