import { phone } from './phone';

type Outside = { fetch: typeof fetch; AbortController: typeof AbortController };
const { outside } = globalThis as unknown as { outside: Outside };

/** What reaches the network, with the answer's content. */
export const send = async (url: string, init: RequestInit) => {
  if (!phone.isOnline) throw new Error('The Internet connection appears to be offline.');
  const { life, requests } = phone;
  const request = {};
  requests.add(request);
  try {
    const answer = await outside.fetch(url, init);
    return { answer, content: await answer.arrayBuffer() };
  } finally {
    requests.delete(request);
    // A killed app gets no answers.
    if (phone.life !== life) await new Promise(() => {});
  }
};

interface Part {
  headers: Record<string, string>;
  uri?: string;
  string?: string;
}

const BOUNDARY = 'between parts';

const join = (parts: Part[]) => {
  const { File } = require('expo-file-system') as typeof import('expo-file-system');
  const pieces = parts.flatMap(({ headers, uri, string = '' }) => {
    if (uri && !headers['content-type']) {
      throw new Error('Binary FormData part needs a content-type header.');
    }
    const lines = Object.entries(headers).map((header) => `${header.join(': ')}\r\n`);
    const content = uri ? new File(uri).bytesSync() : Buffer.from(string);
    return [Buffer.from(`--${BOUNDARY}\r\n${lines.join('')}\r\n`), content, Buffer.from('\r\n')];
  });
  return Buffer.concat([...pieces, Buffer.from(`--${BOUNDARY}--\r\n`)]);
};

const getEvents = () =>
  (require('react-native') as typeof import('react-native')).DeviceEventEmitter;
const running = new Map<number, AbortController>();
let count = 0;

type Request = [
  method: string,
  name: string,
  url: string,
  headers: Record<string, string>,
  data: string | { getParts: () => Part[] } | null | undefined,
  type: 'text' | 'blob',
  isIncremental: boolean,
  timeout: number,
  tellId: (id: number) => void,
];

const blobs = new Map<string, ArrayBuffer>();

/** Reads the answers, which React Native keeps as blobs. */
export const FileReaderModule = {
  readAsText: async ({ blobId = '' }) => {
    const text = Buffer.from(blobs.get(blobId) ?? new ArrayBuffer(0)).toString();
    blobs.delete(blobId);
    return text;
  },
};

const keep = (content: ArrayBuffer) => {
  const blobId = `${blobs.size} ${Math.random()}`;
  blobs.set(blobId, content);
  return { blobId, offset: 0, size: content.byteLength };
};

/** The native part of React Native's requests. */
export const RCTNetworking = {
  addListener: (event: string, listener: (what: unknown[]) => void) =>
    getEvents().addListener(event, listener),

  clearCookies: (tell: (isDone: boolean) => void) => {
    phone.cookies.clear();
    tell(true);
  },

  abortRequest: (id: number) => running.get(id)?.abort(),

  sendRequest: async (...[method, , url, headers, data, wanted, , , tellId]: Request) => {
    count += 1;
    const id = count;
    const control = new outside.AbortController();
    running.set(id, control);
    tellId(id);
    const { life } = phone;
    if (method === 'GET' && !headers['if-none-match']) {
      throw new Error(`The phone may answer ${url} from its cache`);
    }
    const events = getEvents();
    const tell = (event: string, ...what: unknown[]) =>
      phone.life === life && events.emit(event, [id, ...what]);
    try {
      const isForm = typeof data === 'object' && data !== null;
      const type = isForm && { 'content-type': `multipart/form-data; boundary="${BOUNDARY}"` };
      const body = isForm ? join(data.getParts()) : data && Buffer.from(data);
      if (body) tell('didSendNetworkData', body.length, body.length);
      const { answer, content } = await send(url, {
        method,
        headers: { ...headers, ...type },
        body,
        signal: control.signal,
      });
      tell('didReceiveNetworkResponse', answer.status, Object.fromEntries(answer.headers), url);
      const received = wanted === 'blob' ? keep(content) : Buffer.from(content).toString();
      tell('didReceiveNetworkData', received);
      tell('didCompleteNetworkResponse', null, false);
    } catch (error) {
      if (!control.signal.aborted) tell('didCompleteNetworkResponse', String(error), false);
    }
  },
};
