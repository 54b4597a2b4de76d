import { phone } from './phone';

type Outside = { fetch: typeof fetch; AbortController: typeof AbortController };
const { outside } = globalThis as unknown as { outside: Outside };

const send = async (url: string, init: RequestInit) => {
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

/** The native part of Expo's `fetch`. */
export class NativeResponse extends globalThis.expo.SharedObject {
  answer = new Response();
  content = new ArrayBuffer(0);

  get _rawHeaders() {
    return [...this.answer.headers];
  }
  get status() {
    return this.answer.status;
  }
  get statusText() {
    return this.answer.statusText;
  }
  get url() {
    return this.answer.url;
  }
  async arrayBuffer() {
    return this.content;
  }
  async text() {
    return Buffer.from(this.content).toString();
  }
}

export class NativeRequest extends globalThis.expo.SharedObject {
  private readonly control = new outside.AbortController();

  constructor(private readonly response: NativeResponse) {
    super();
  }

  async start(url: string, init: RequestInit, body: Uint8Array<ArrayBuffer> | null) {
    const { signal } = this.control;
    Object.assign(this.response, await send(url, { ...init, body, signal }));
  }

  cancel() {
    this.control.abort();
  }
}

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
  data: string | { getParts: () => Part[] },
  type: string,
  isIncremental: boolean,
  timeout: number,
  tellId: (id: number) => void,
];

/** The native part of React Native's own requests, which uploads use. */
export const RCTNetworking = {
  addListener: (event: string, listener: (what: unknown[]) => void) =>
    getEvents().addListener(event, listener),

  abortRequest: (id: number) => running.get(id)?.abort(),

  sendRequest: async (...[method, , url, headers, data, , , , tellId]: Request) => {
    count += 1;
    const id = count;
    const control = new outside.AbortController();
    running.set(id, control);
    tellId(id);
    const tell = (event: string, ...what: unknown[]) => getEvents().emit(event, [id, ...what]);
    try {
      const isForm = typeof data === 'object';
      const type = isForm && { 'content-type': `multipart/form-data; boundary="${BOUNDARY}"` };
      const body = Buffer.from(isForm ? join(data.getParts()) : data);
      tell('didSendNetworkData', body.length, body.length);
      const { answer, content } = await send(url, {
        method,
        headers: { ...headers, ...type },
        body,
        signal: control.signal,
      });
      tell('didReceiveNetworkResponse', answer.status, Object.fromEntries(answer.headers), url);
      tell('didReceiveNetworkData', Buffer.from(content).toString());
      tell('didCompleteNetworkResponse', null, false);
    } catch (error) {
      if (!control.signal.aborted) tell('didCompleteNetworkResponse', String(error), false);
    }
  },
};
