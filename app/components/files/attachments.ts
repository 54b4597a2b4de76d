import { DOCUMENT_UPLOAD_SIZE } from '@/core/constants/shared';
import { getStore } from '@/core/store';
import { getText } from '@/core/texts';
import { keepFile, tidyKept } from '@/platform/keptFiles';
import type { PickedFile } from '@/platform/pick';
import type { Draft } from '@/state/drafts';

/** A stored file: `url` is its path in the document service, `fileType` such as "PDF". */
export type Attachment = Partial<{ url: string; fileType: string }>;

/**
 * A file that a form holds. It lies on the phone from the moment it is picked, so that neither a
 * killed app nor a dead network loses it; with a `url` the server has it, too.
 */
export interface AddedFile extends Attachment {
  /** On the phone; those that the form came with have none. */
  address?: string;
  name?: string;
  /** Such as "image/png". */
  mediaType?: string;
  /** In bytes; 0 if nobody knows. */
  size?: number;
}

/** A form with attachments: they are a field of its draft. By the pick, drafts with more fit, too. */
export type FilesDraft = Pick<Draft<{ attachments: AddedFile[] }>, keyof Draft<object>>;

export const MOST_FILES = 5;
export const MEGABYTE = 1_048_576;

const FOLDER = 'attachments/';

/** Tells why the document service doesn't take a file. */
export const refuseLarge = (size: number) =>
  size / MEGABYTE >= DOCUMENT_UPLOAD_SIZE ? getText('docSizeExceeds') : undefined;

const TYPES = ['PNG', 'JPG', 'MP4', 'PDF', 'JPEG'];

/** "PDF" of "application/pdf"; a type that nobody can show stays as it is. */
const getDocExtension = (mediaType = '') => {
  const found = TYPES.findLast((type) => mediaType.toUpperCase().includes(type));
  return found === 'JPEG' ? 'JPG' : (found ?? mediaType);
};

export const keyOf = ({ address, url }: AddedFile) => address ?? url ?? '';

/** Other files may have come or gone since the form was drawn. */
export const changeFiles = (draft: FilesDraft, change: (files: AddedFile[]) => AddedFile[]) =>
  draft.set('attachments', change(draft.get('attachments')));

let count = 0;

export const addFile = async (draft: FilesDraft, { uri, name, size, type }: PickedFile) => {
  const [, extension = 'bin'] = /\.(\w{1,5})$/.exec(name) ?? [];
  const address = await keepFile(`${FOLDER}${Date.now()}_${count++}.${extension}`, { uri });
  const file = { address, name, size, mediaType: type, fileType: getDocExtension(type) };
  changeFiles(draft, (held) => (held.length < MOST_FILES ? [...held, file] : held));
};

/** As request bodies carry them. */
export const toAttachments = (files: readonly AddedFile[]): Attachment[] =>
  files.map(({ url, fileType }) => ({ url, fileType }));

/** Removes the files that no form holds any more. */
export const tidyAttachments = () => {
  const held = JSON.stringify(getStore().getState().draftState.typed);
  return tidyKept(FOLDER, (address) => held.includes(address));
};
