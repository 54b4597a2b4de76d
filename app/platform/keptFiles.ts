import { Directory, File, Paths } from 'expo-file-system';
import type { LocalFile } from './files';
import { KEPT, nameOf } from './keptAddress';

export { isKept } from './keptAddress';

/**
 * Files that the app keeps until it removes them, such as photos that wait to be sent. They are not
 * in the cache, which the system clears as it likes.
 */
export type Source =
  | { uri: string }
  /** Of a picture, unless it has another type. */
  | { base64: string; type?: string };

export interface FileContent {
  base64: string;
  /** Such as "image/png". */
  type: string;
}

const folder = () => new Directory(Paths.document, 'kept');
const fileAt = (address: string) => new File(folder(), nameOf(address));

/** Keeps a file under a name of its own, such as "photos/1.png", and gives its address. */
export const keepFile = async (name: string, source: Source): Promise<string> => {
  const address = KEPT + name;
  const file = fileAt(address);
  file.parentDirectory.create({ intermediates: true, idempotent: true });
  if ('uri' in source) await new File(source.uri).copy(file, { overwrite: true });
  else file.write(source.base64, { encoding: 'base64' });
  return address;
};

/** Nothing if the file is gone. */
export const readKept = async (address: string): Promise<FileContent | undefined> => {
  const file = fileAt(address);
  return file.exists ? { base64: await file.base64(), type: file.type } : undefined;
};

/** For pictures, which need an address that the phone knows. */
export const openKept = async (address: string): Promise<LocalFile> => ({
  uri: fileAt(address).uri,
  release: () => {},
});

const filesIn = (directory: Directory): File[] =>
  directory.list().flatMap((entry) => (entry instanceof Directory ? filesIn(entry) : [entry]));

/** Removes those under a name such as "photos/" that nobody needs any more. */
export const tidyKept = async (under: string, isNeeded: (address: string) => boolean) => {
  const directory = new Directory(folder(), under);
  if (!directory.exists) return;
  const start = folder().uri.replace(/\/*$/, '/').length;
  for (const file of filesIn(directory)) {
    if (!isNeeded(KEPT + decodeURI(file.uri.slice(start)))) file.delete();
  }
};
