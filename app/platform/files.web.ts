import type { Download, Keep, LocalFile } from './files';
import type { PickedFile } from './pick';

export type { LocalFile } from './files';

/** Browsers have no timeout of their own, unlike phones. */
const LIMIT = 60_000;

const load = async (url: string, headers: Record<string, string>) => {
  const limit = new AbortController();
  const timer = setTimeout(() => limit.abort(), LIMIT);
  const response = await fetch(url, { headers, cache: 'no-store', signal: limit.signal }).finally(
    () => clearTimeout(timer),
  );
  if (!response.ok) throw new Error(`The server answers ${response.status}`);
  return response.blob();
};

const DOCUMENTS = 'documents of ';

export const removeDownloads = async (exceptOf: string | null) => {
  for (const name of await caches.keys()) {
    if (name.startsWith(DOCUMENTS) && name !== DOCUMENTS + exceptOf) await caches.delete(name);
  }
};

const loadOnce = async (
  url: string,
  headers: Record<string, string>,
  { owner, beginning }: Keep,
) => {
  const cache = await caches.open(DOCUMENTS + owner);
  const kept = await cache.match(url);
  if (kept) return kept.blob();
  const file = await load(url, headers);
  const isWhole = (await file.slice(0, beginning.length).text()) === beginning;
  if (isWhole) await cache.put(url, new Response(file));
  return file;
};

/** Images and videos in a page can't send headers, so the bytes are fetched here. */
export const downloadFile = async (
  url: string,
  { headers, keep }: Download,
): Promise<LocalFile> => {
  const file = await (keep ? loadOnce(url, headers, keep) : load(url, headers));
  const uri = URL.createObjectURL(file);
  return { uri, release: () => URL.revokeObjectURL(uri) };
};

const read = async (uri: string) => (await fetch(uri)).blob();

export const getFileSize = async (uri: string): Promise<number> => (await read(uri)).size;

export const createUpload = async ({
  uri,
  name,
  type,
}: Omit<PickedFile, 'size'>): Promise<FormData> => {
  const form = new FormData();
  form.append('files', new File([await read(uri)], name, { type }));
  return form;
};
