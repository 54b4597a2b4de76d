import { Directory, File, Paths } from 'expo-file-system';
import type { LocalFile } from './files';
import { KEPT, nameOf } from './keptAddress';
import { withinTimeLimit } from './withinTimeLimit';

export { isKept } from './keptAddress';

/**
 * Files that are stored until the app deletes them, such as photos to be sent. Not in the cache,
 * which the system may clear.
 */
export type Source =
  | { uri: string }
  /** A picture by default. */
  | { base64: string; type?: string };

export interface FileContent {
  base64: string;
  /** Such as "image/png". */
  type: string;
}

const folder = () => new Directory(Paths.document, 'kept');
const fileAt = (address: string) => new File(folder(), nameOf(address));

/** The form waits for the file, but a cloud may never send it. */
const PATIENCE = 5 * 60_000;

const copy = async (source: File, target: File) => {
  const isCopied = await source.copy(target, { overwrite: true }).then(
    // Android copies nothing if a cloud sends the file without telling its length.
    () => target.size > 0,
    () => false,
  );
  if (!isCopied) target.write(await source.bytes());
};

/** Stores a file under a unique name, such as "photos/1.png", and returns its address. */
export const keepFile = async (name: string, source: Source): Promise<string> => {
  const address = KEPT + name;
  const file = fileAt(address);
  file.parentDirectory.create({ intermediates: true, idempotent: true });
  if ('uri' in source) {
    const late = new Error('The file has not come');
    await withinTimeLimit(copy(new File(source.uri), file), PATIENCE, late);
  } else file.write(source.base64, { encoding: 'base64' });
  return address;
};

/** Undefined if the file is gone. */
export const readKept = async (address: string): Promise<FileContent | undefined> => {
  const file = fileAt(address);
  if (!file.exists) return undefined;
  // Phones don't know every extension.
  return { base64: await file.base64(), type: file.type || 'application/octet-stream' };
};

/** Returns an address that images can use. */
export const openKept = async (address: string): Promise<LocalFile> => ({
  uri: fileAt(address).uri,
  release: () => {},
});

/**
 * The files below a folder by their paths. These are made from the names, because iPhones list the
 * files of "/var/…" under "/private/var/…".
 */
const filesIn = (directory: Directory, path: string): [path: string, file: File][] =>
  directory
    .list()
    .flatMap((entry) =>
      entry instanceof Directory
        ? filesIn(entry, `${path}${entry.name}/`)
        : [[path + entry.name, entry]],
    );

/** Deletes the files below a path, such as "photos/", that aren't needed any more. */
export const tidyKept = async (under: string, isNeeded: (address: string) => boolean) => {
  const directory = new Directory(folder(), under);
  if (!directory.exists) return;
  for (const [path, file] of filesIn(directory, under)) {
    if (!isNeeded(KEPT + path)) file.delete();
  }
};
