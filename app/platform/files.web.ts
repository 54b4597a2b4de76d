import type { Download, LocalFile } from './files';
import type { PickedFile } from './pick';

export type { LocalFile } from './files';

const load = async (url: string, headers: Record<string, string>, cache?: Cache) => {
  const kept = await cache?.match(url, { ignoreVary: true });
  if (kept) return kept.blob();
  const response = await fetch(url, { headers, cache: 'no-store' });
  if (!response.ok) throw new Error(`The server answers ${response.status}`);
  await cache?.put(url, response.clone());
  return response.blob();
};

/** Images, frames and videos of a page send no headers: it fetches their bytes itself. */
export const downloadFile = async (
  url: string,
  { headers, keep }: Download,
): Promise<LocalFile> => {
  const bytes = await load(url, headers, keep ? await caches.open('documents') : undefined);
  const uri = URL.createObjectURL(bytes);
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
