import { phone } from './phone';

type Outside = { fetch: typeof fetch; AbortController: typeof AbortController };
const { outside } = globalThis as unknown as { outside: Outside };

/** Expo's own fetch runs in the app: these are the two things that it asks of the phone. */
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
    if (!phone.isOnline) throw new Error('The Internet connection appears to be offline.');
    phone.requests += 1;
    try {
      const { signal } = this.control;
      this.response.answer = await outside.fetch(url, { ...init, body, signal });
      this.response.content = await this.response.answer.arrayBuffer();
    } finally {
      phone.requests -= 1;
    }
  }

  cancel() {
    this.control.abort();
  }
}
