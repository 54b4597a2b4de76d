import { CryptoDigestAlgorithm, digestStringAsync, randomUUID } from 'expo-crypto';
import { DownloadTask, File, Paths } from 'expo-file-system';
import type { PickedFile } from './pick';

export interface LocalFile {
  uri: string;
  /** Call it when the file is no longer shown. */
  release: () => void;
}

export interface Keep {
  owner: string;
  /** The first characters of valid files. Servers may send an error page instead. */
  beginning: string;
}

export interface Download {
  headers: Record<string, string>;
  extension: string;
  /** Caches the file for its owner. */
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
    // Android gives `File.downloadFileAsync` only ten seconds, which slow networks exceed.
    await new DownloadTask(url, file, { headers, sessionType: 'foreground' }).downloadAsync();
  } catch (error) {
    remove();
    throw error;
  }
  if (!keep || !beginsWith(file, keep.beginning)) return { uri: file.uri, release: remove };
  // Renamed once complete, so that a partial file is never used.
  await file.move(kept, { overwrite: true });
  return keptFile;
};

/**
 * Each taken or picked file leaves a copy here, which would fill the phone over the months. Forms have
 * copies of their own.
 */
const LEFT_BEHIND = ['Camera', 'ImagePicker', 'DocumentPicker', 'ImageManipulator'];

/** Deletes interrupted downloads, the documents of other employees, and the copies of picked files. */
export const removeDownloads = async (exceptOf: string | null) => {
  for (const entry of Paths.cache.list()) {
    const isDownload = entry instanceof File && /[\da-f-]{36,}\.\w+$/i.test(entry.name);
    const isUnwanted = isDownload
      ? !entry.name.startsWith(`${exceptOf}-`)
      : LEFT_BEHIND.includes(entry.name);
    if (isUnwanted) entry.delete();
  }
};

/** In bytes. */
export const getFileSize = async (uri: string): Promise<number> => new File(uri).size;

/** React Native's own form data. */
type Form = FormData & { getParts: () => { headers: Record<string, string> }[] };

/** Creates the form data for the document service. */
export const createUpload = async ({
  uri,
  name,
  type,
}: Omit<PickedFile, 'size'>): Promise<FormData> => {
  const form = new FormData() as Form;
  // The phone streams the file itself. Android refuses a part without a type.
  const file = { uri, name, type: type || 'application/octet-stream' };
  form.append('files', file as unknown as Blob);
  // React Native would send "my%20roster.pdf", and the service would store it under that name.
  const disposition = `form-data; name="files"; filename="${name.replace(/["\r\n]/g, encodeURIComponent)}"`;
  const parts = form.getParts();
  for (const { headers } of parts) headers['content-disposition'] = disposition;
  return Object.assign(form, { getParts: () => parts });
};
