/**
 * An encrypted key-value store in the browser's database, with a key that scripts can't read. The
 * browser's local storage is too small for photos.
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
  // Two tabs may start at the same time: the second one uses the first one's key.
  const keys = db.transaction(KEYS, 'readwrite').objectStore(KEYS);
  const saved = await result<CryptoKey | undefined>(keys.get('store'));
  if (!saved) await result(keys.add(fresh, 'store'));
  db.onclose = forget;
  return { db, key: saved ?? fresh };
};

let opened: ReturnType<typeof open> | undefined;
/** Opens the database again after a failure or if the browser has closed it. */
const forget = () => {
  opened = undefined;
};
const store = () => {
  opened ??= open().catch((error) => {
    forget();
    throw error;
  });
  return opened;
};

/** Called early, because opening takes some time. */
export const openStore = () => {
  store().catch(() => {});
};

const seal = async (secret: CryptoKey, text: string): Promise<Sealed> => {
  const iv = crypto.getRandomValues(new Uint8Array(12));
  const data = new TextEncoder().encode(text);
  return { iv, data: await crypto.subtle.encrypt({ name: 'AES-GCM', iv }, secret, data) };
};

const unseal = async (secret: CryptoKey, { iv, data }: Sealed) =>
  new TextDecoder().decode(await crypto.subtle.decrypt({ name: 'AES-GCM', iv }, secret, data));

/** Null if there is no value. */
export const getItem = async (key: string): Promise<string | null> => {
  const { db, key: secret } = await store();
  const sealed = await result<Sealed | undefined>(
    db.transaction(ITEMS).objectStore(ITEMS).get(key),
  );
  return sealed ? unseal(secret, sealed) : null;
};

/** All items whose keys have this prefix. Null for items that can't be decrypted. */
export const getItemsUnder = async (prefix: string): Promise<Map<string, string | null>> => {
  const { db, key: secret } = await store();
  const items = db.transaction(ITEMS).objectStore(ITEMS);
  const range = IDBKeyRange.bound(prefix, `${prefix}\uffff`);
  const [keys, sealed] = await Promise.all([
    result(items.getAllKeys(range)),
    result<Sealed[]>(items.getAll(range)),
  ]);
  const texts = await Promise.all(
    sealed.map((item) =>
      unseal(secret, item)
        // Retry once: decrypting may fail for lack of memory.
        .catch(() => unseal(secret, item))
        .catch(() => null),
    ),
  );
  return new Map(keys.map((key, index) => [String(key), texts[index]]));
};

let lastWrite: Promise<unknown> = Promise.resolve();

/** Writes all items in one transaction; null deletes. Calls are processed in order. */
export const setItems = (items: Record<string, string | null>): Promise<void> => {
  const write = async () => {
    const { db, key: secret } = await store();
    const sealed = await Promise.all(
      Object.entries(items).map(
        async ([key, value]) => [key, value === null ? null : await seal(secret, value)] as const,
      ),
    );
    const transaction = db.transaction(ITEMS, 'readwrite');
    const all = transaction.objectStore(ITEMS);
    for (const [key, value] of sealed) value ? all.put(value, key) : all.delete(key);
    await finished(transaction);
  };
  const done = lastWrite.then(write, write);
  lastWrite = done;
  return done;
};
