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

const open = async () => {
  const request = indexedDB.open('tavir', 1);
  request.onupgradeneeded = () => {
    request.result.createObjectStore(KEYS);
    request.result.createObjectStore(ITEMS);
  };
  const db = await result(request);
  const fresh = await crypto.subtle.generateKey({ name: 'AES-GCM', length: 256 }, false, [
    'encrypt',
    'decrypt',
  ]);
  // Two tabs may start at once: whoever comes second takes the first one's key.
  const transaction = db.transaction(KEYS, 'readwrite');
  const saved = await result<CryptoKey | undefined>(transaction.objectStore(KEYS).get('store'));
  if (!saved) transaction.objectStore(KEYS).put(fresh, 'store');
  await finished(transaction);
  return { db, key: saved ?? fresh };
};

let opened: ReturnType<typeof open> | undefined;
const store = () => {
  opened ??= open();
  return opened;
};

export const getItem = async (key: string): Promise<string | null> => {
  const { db, key: secret } = await store();
  const sealed = await result<Sealed | undefined>(
    db.transaction(ITEMS).objectStore(ITEMS).get(key),
  );
  if (!sealed) return null;
  const data = await crypto.subtle.decrypt({ name: 'AES-GCM', iv: sealed.iv }, secret, sealed.data);
  return new TextDecoder().decode(data);
};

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
