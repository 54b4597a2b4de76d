import type { File } from 'node:buffer';
import type { IncomingMessage } from 'node:http';
import type { Fields } from './router';

/** A file of a multipart form, as handlers get it. */
export type Upload = {
  name: string;
  type: string;
  size: number;
  bytes: Uint8Array;
};

export const isUpload = (value: unknown): value is Upload =>
  (value as Upload | undefined)?.bytes instanceof Uint8Array;

const readForm = async (bytes: Buffer, type: string): Promise<Fields> => {
  const form: unknown = await new Response(new Uint8Array(bytes), {
    headers: { 'content-type': type },
  }).formData();
  const fields: Fields = {};
  for (const [field, value] of form as Iterable<[string, string | File]>) {
    fields[field] =
      typeof value === 'string'
        ? value
        : {
            name: value.name,
            type: value.type,
            size: value.size,
            bytes: new Uint8Array(await value.arrayBuffer()),
          };
  }
  return fields;
};

/** Throws when the body is not what its content type says. */
export const readBody = async (request: IncomingMessage): Promise<Fields | undefined> => {
  const chunks: Buffer[] = [];
  for await (const chunk of request) chunks.push(chunk);
  const bytes = Buffer.concat(chunks);
  if (bytes.length === 0) return undefined;
  const type = request.headers['content-type'] ?? '';
  return type.startsWith('multipart/') ? readForm(bytes, type) : JSON.parse(bytes.toString());
};
