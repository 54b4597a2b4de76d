/**
 * Texts by key, kept encrypted in the browser's database under a key that no script can read out.
 * The browser's simple storage holds only a few megabytes; photos alone may take fifty.
 */
const KEYS = 'keys';
const ITEMS = 'items';

interface Sealed {
  iv: Uint8Array<ArrayBuffer>;
  data: ArrayBuffer;
}

const result = <T>(request: IDBRequest<T>) =>
  new Promise<T>((resolve, reject) => {
    request.onsuccess = () => resolve(request.result);
    request.onerror = () => reject(request.error);
  });

const finished = (transaction: IDBTransaction) =>
  new Promise<void>((resolve, reject) => {
    transaction.oncomplete = () => resolve();
    transaction.onabort = () => reject(transaction.error);
  });

const openDatabase = () => {
  const request = indexedDB.open('tavir', 1);
  request.onupgradeneeded = () => {
    request.result.createObjectStore(KEYS);
    request.result.createObjectStore(ITEMS);
  };
  return result(request);
};

const makeKey = () =>
  crypto.subtle.generateKey({ name: 'AES-GCM', length: 256 }, false, ['encrypt', 'decrypt']);

const open = async () => {
  const [db, fresh] = await Promise.all([openDatabase(), makeKey()]);
  // Two pages may start at once in a new browser: whoever comes second takes the first one's key.
  const keys = db.transaction(KEYS, 'readwrite').objectStore(KEYS);
  const saved = await result<CryptoKey | undefined>(keys.get('store'));
  if (!saved) await result(keys.add(fresh, 'store'));
  return { db, key: saved ?? fresh };
};

let opened: ReturnType<typeof open> | undefined;
const store = () => {
  opened ??= open();
  return opened;
};

/** Opening takes a while: the sooner it begins, the sooner the saved state is there. */
export const openStore = () => {
  store().catch(() => {});
};

const unseal = async (secret: CryptoKey, { iv, data }: Sealed) =>
  new TextDecoder().decode(await crypto.subtle.decrypt({ name: 'AES-GCM', iv }, secret, data));

/** What is stored under the keys, in their order; null where nothing is. */
export const getItems = async (keys: readonly string[]): Promise<(string | null)[]> => {
  const { db, key: secret } = await store();
  const items = db.transaction(ITEMS).objectStore(ITEMS);
  const sealed = await Promise.all(keys.map((key) => result<Sealed | undefined>(items.get(key))));
  return Promise.all(sealed.map((item) => (item ? unseal(secret, item).catch(() => null) : null)));
};

export const getItem = async (key: string) => (await getItems([key]))[0];

let lastWrite: Promise<unknown> = Promise.resolve();

/** Writes all or nothing, in the order of the calls. */
export const setItems = (items: Record<string, string>): Promise<void> => {
  const write = async () => {
    const { db, key: secret } = await store();
    const sealed = await Promise.all(
      Object.entries(items).map(async ([key, value]): Promise<[string, Sealed]> => {
        const iv = crypto.getRandomValues(new Uint8Array(12));
        const text = new TextEncoder().encode(value);
        return [
          key,
          { iv, data: await crypto.subtle.encrypt({ name: 'AES-GCM', iv }, secret, text) },
        ];
      }),
    );
    const transaction = db.transaction(ITEMS, 'readwrite');
    for (const [key, value] of sealed) transaction.objectStore(ITEMS).put(value, key);
    await finished(transaction);
  };
  const done = lastWrite.then(write, write);
  lastWrite = done;
  return done;
};

export const setItem = (key: string, value: string) => setItems({ [key]: value });
