import { CryptoDigestAlgorithm, digestStringAsync, randomUUID } from 'expo-crypto';
import { File, Paths } from 'expo-file-system';
import type { PickedFile } from './pick';

export interface LocalFile {
  uri: string;
  /** To be called when the file is no longer shown. */
  release: () => void;
}

export interface Keep {
  owner: string;
  /** What a file of its type begins with: anything else may be a server's excuse. */
  beginning: string;
}

export interface Download {
  headers: Record<string, string>;
  extension: string;
  /** Keeps the file for its owner's next look, which then needs no connection. */
  keep?: Keep;
}

const beginsWith = (file: File, text: string) => {
  const handle = file.open();
  try {
    return String.fromCharCode(...handle.readBytes(text.length)) === text;
  } finally {
    handle.close();
  }
};

export const downloadFile = async (
  url: string,
  { headers, extension, keep }: Download,
): Promise<LocalFile> => {
  const name = await digestStringAsync(CryptoDigestAlgorithm.SHA256, url);
  const kept = new File(Paths.cache, `${keep?.owner}-${name}.${extension}`);
  const keptFile = { uri: kept.uri, release: () => {} };
  if (keep && kept.exists) return keptFile;

  const file = new File(Paths.cache, `${randomUUID()}.${extension}`);
  const remove = () => {
    if (file.exists) file.delete();
  };
  try {
    await File.downloadFileAsync(url, file, { headers });
  } catch (error) {
    remove();
    throw error;
  }
  if (!keep || !beginsWith(file, keep.beginning)) return { uri: file.uri, release: remove };
  // Only a whole file gets the name under which it is found again.
  await file.move(kept, { overwrite: true });
  return keptFile;
};

/** Removes what an app that was ended has left of a download, and all documents but this owner's. */
export const removeDownloads = async (exceptOf: string | null) => {
  for (const file of Paths.cache.list()) {
    const isDownload = file instanceof File && /[\da-f-]{36,}\.\w+$/i.test(file.name);
    if (isDownload && !file.name.startsWith(`${exceptOf}-`)) file.delete();
  }
};

/** In bytes. */
export const getFileSize = async (uri: string): Promise<number> => new File(uri).size;

/** The form in which the document service takes a file. */
export const createUpload = async ({
  uri,
  name,
  type,
}: Omit<PickedFile, 'size'>): Promise<FormData> => {
  const form = new FormData();
  // The phone reads the file itself while it sends it.
  form.append('files', { uri, name, type } as unknown as Blob);
  return form;
};
