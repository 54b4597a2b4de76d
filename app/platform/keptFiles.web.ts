import type { LocalFile } from './files';
import { KEPT, nameOf } from './keptAddress';
import type { FileContent, Source } from './keptFiles';

export { isKept } from './keptAddress';

const files = () => caches.open('kept files');
const ROOT = '/kept/';
const keyOf = (address: string) => ROOT + encodeURI(nameOf(address));

const load = async (source: Source) => {
  const uri =
    'uri' in source ? source.uri : `data:${source.type ?? 'image/png'};base64,${source.base64}`;
  return (await fetch(uri)).blob();
};

const find = async (address: string) => (await (await files()).match(keyOf(address)))?.blob();

const toBase64 = (file: Blob) =>
  new Promise<string>((resolve, reject) => {
    const reader = new FileReader();
    reader.onload = () => resolve(String(reader.result).split(',')[1] ?? '');
    reader.onerror = () => reject(reader.error);
    reader.readAsDataURL(file);
  });

export const keepFile = async (name: string, source: Source): Promise<string> => {
  const address = KEPT + name;
  const file = await load(source);
  await (await files()).put(keyOf(address), new Response(file));
  return address;
};

export const readKept = async (address: string): Promise<FileContent | undefined> => {
  const file = await find(address);
  return file && { base64: await toBase64(file), type: file.type };
};

export const openKept = async (address: string): Promise<LocalFile> => {
  const file = await find(address);
  if (!file) throw new Error(`${address} is gone`);
  const uri = URL.createObjectURL(file);
  return { uri, release: () => URL.revokeObjectURL(uri) };
};

export const tidyKept = async (under: string, isNeeded: (address: string) => boolean) => {
  const all = await files();
  for (const request of await all.keys()) {
    const address = KEPT + decodeURI(new URL(request.url).pathname.slice(ROOT.length));
    if (address.startsWith(KEPT + under) && !isNeeded(address)) await all.delete(request);
  }
};
